// What the screens answer to. The order of registration is that of the answers.
