using Quorvel.Desktop;

if (args.Contains("--help"))
{
    Console.WriteLine(DesktopOptions.Usage);
    return 0;
}

try
{
    using var session = new GameSession(DesktopOptions.Parse(args));
    session.Run();
    return 0;
}
catch (DesktopFault fault)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
