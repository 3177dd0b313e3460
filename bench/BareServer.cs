/*
 * Starts a minimal Kestrel server on the loopback address and hands each accepted WebSocket to the
 * given function. The caller gets the running application and has to stop it.
 */
using System.Net;
using System.Net.WebSockets;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Hosting;

namespace Quorvel.Bench;

/// <summary>A server of this machine that does nothing but what it is told with each WebSocket.</summary>
internal static class BareServer
{
    public static async Task<WebApplication> StartAsync(Func<WebSocket, Task> serve)
    {
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        // Port 0 takes any free port.
        builder.WebHost.UseKestrelCore().ConfigureKestrel(static kestrel => kestrel.Listen(IPAddress.Loopback, 0));
        var application = builder.Build();
        application.UseWebSockets();
        application.Run(async context =>
        {
            using var socket = await context.WebSockets.AcceptWebSocketAsync();
            // The socket lives only until this task ends, so serve must not return while it is
            // still needed.
            await serve(socket);
        });
        await application.StartAsync();
        return application;
    }
}
