using System.Net;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Quorvel.Server.Api;
using Quorvel.Server.Content;
using Quorvel.Server.Storage;

namespace Quorvel.Server;

/// <summary>The game server on the loopback address, alone in its process or inside the game's.</summary>
public sealed class LocalServer : IAsyncDisposable
{
    private readonly WebApplication _application;
    private readonly Database _database;

    private LocalServer(WebApplication application, Database database)
    {
        _application = application;
        _database = database;
    }

    /// <summary>The base address of everything that the server offers.</summary>
    public Uri Address => new(_application.Urls.Single());

    /// <exception cref="IOException">The port is taken, or the data folder cannot be used; the message says which.</exception>
    public static async Task<LocalServer> StartAsync(ServerOptions options)
    {
        var database = new Database(options.DataFolder, options.Reset);
        var server = new LocalServer(Build(options, database), database);
        try
        {
            await server._application.StartAsync();
            return server;
        }
        catch (IOException e) when (e.InnerException is AddressInUseException)
        {
            await server.DisposeAsync();
            throw new IOException($"Port {options.Port} is taken by another program.", e);
        }
        catch
        {
            await server.DisposeAsync();
            throw;
        }
    }

    public async ValueTask DisposeAsync()
    {
        await _application.StopAsync();
        await _application.DisposeAsync();
        _database.Dispose();
    }

    private static WebApplication Build(ServerOptions options, Database database)
    {
        // The empty builder reads no settings of the machine, and writes no log of its own: that would show whole addresses.
        var builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());
        builder.Services.AddRouting();
        builder.Services.AddSingleton<IHostLifetime, EmbeddedLifetime>();
        builder.Services.Configure<HostOptions>(host => host.ShutdownTimeout = TimeSpan.FromSeconds(2));
        builder.WebHost.UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = 1 << 20;
            // Clients look for header names as they are spelled here; newer protocols send them in lower case.
            kestrel.Listen(IPAddress.Loopback, options.Port, listen => listen.Protocols = HttpProtocols.Http1);
        });

        var world = new World(options);
        var api = new ApiServer(world, database);
        var content = new ContentServer(options, world.Assets);

        var application = builder.Build();
        application.Use(CollapseSlashes);
        application.UseRouting();
        application.Map("/api/current/{name}", api.AnswerAsync);
        application.MapGet("/master/asset/{name}", content.SendListAsync);
        application.MapGet("/master/files/{**key}", content.SendFileAsync);
        application.MapGet("/webview/{page}", content.SendPageAsync);
        return application;
    }

    /// <summary>Clients ask for their asset list with two slashes, which no route would match.</summary>
    private static Task CollapseSlashes(HttpContext context, RequestDelegate next)
    {
        var path = context.Request.Path.Value!;
        if (path.Contains("//", StringComparison.Ordinal))
        {
            context.Request.Path = "/" + string.Join('/', path.Split('/', StringSplitOptions.RemoveEmptyEntries));
        }
        return next(context);
    }

    /// <summary>Leaves the process's signals to the program that the server runs in.</summary>
    private sealed class EmbeddedLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
