/*
 * Runs the server until SIGINT or SIGTERM, and exits with 0 after a normal end, 1 on an I/O
 * failure and 2 on malformed options.
 */
using System.Runtime.InteropServices;
using Quorvel.Server;

if (args.Contains("--help"))
{
    Console.WriteLine(ServerOptions.Usage);
    return 0;
}

try
{
    var options = ServerOptions.Parse(args) with { Log = Console.WriteLine, Report = Console.WriteLine };
    await using var server = await LocalServer.StartAsync(options);
    Console.WriteLine($"Quorvel server on {server.Address}, data in {options.DataFolder}. Ctrl+C ends it.");

    var ended = new TaskCompletionSource();
    void End(PosixSignalContext signal)
    {
        // Without this the runtime would end the process at once, and the server would not be
        // disposed.
        signal.Cancel = true;
        // A second signal finds the task completed, where SetResult would throw.
        ended.TrySetResult();
    }

    using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, End);
    using var terminated = PosixSignalRegistration.Create(PosixSignal.SIGTERM, End);
    await ended.Task;
    return 0;
}
catch (FormatException e)
{
    Console.Error.WriteLine(e.Message);
    Console.Error.WriteLine(ServerOptions.Usage);
    return 2;
}
catch (IOException e)
{
    Console.Error.WriteLine(e.Message);
    return 1;
}
