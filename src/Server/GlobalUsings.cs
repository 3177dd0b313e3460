global using Quorvel.Shared;
