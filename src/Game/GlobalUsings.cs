global using Quorvel.Engine;
global using Quorvel.Shared;
