// Passes the command line on and makes the result the exit code.
return Quorvel.Tools.Commands.Run(args);
