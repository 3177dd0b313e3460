/*
 * Takes the player's folder, runs the session in it, and turns expected failures into exit code 1.
 */
using Quorvel.Desktop;
using Quorvel.Desktop.Platform;

if (args.Contains("--help"))
{
    Console.WriteLine(DesktopOptions.Usage);
    return 0;
}

try
{
    var options = DesktopOptions.Parse(args);
    using var folder = PlayerFolder.Take(options.Data);
    // Disposed before the folder, which stays locked until the session has closed.
    using var session = new GameSession(options);
    session.Run();
    return 0;
}
catch (Exception fault) when (fault is DesktopFault or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
