using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Runtime.CompilerServices;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Quorvel.Server.Api;
using Quorvel.Server.Content;
using Quorvel.Server.Online;
using Quorvel.Server.Platform;
using Quorvel.Server.Sockets;
using Quorvel.Server.Storage;

namespace Quorvel.Server;

/// <summary>The game server on the loopback address, alone in its process or inside the game's.</summary>
public sealed class LocalServer : IAsyncDisposable
{
    private readonly WebApplication _application;
    private readonly World _world;
    private readonly Database _database;
    private readonly OnlineServer _online;
    private readonly AddressFile _addressFile;

    private LocalServer(ServerOptions options)
    {
        // First of all, so that a game which finds the folder in use knows it at once.
        _database = new Database(options.DataFolder, options.Reset, options.Report);
        try
        {
            _addressFile = new(options.DataFolder);
            _addressFile.Retire();
            _world = new World(options.Port == 0 ? options with { Port = IfFree(_addressFile.LastPort) } : options);
            _online = new OnlineServer(_world, _database);
            _application = Build(_world, _database, _online);
        }
        catch
        {
            _database.Dispose();
            throw;
        }
    }

    /// <summary>The base address of everything that the server offers.</summary>
    public Uri Address => new(_application.Urls.Single());

    /// <summary>The open connections of the matching server and the battle server.</summary>
    public IEnumerable<Traffic> Traffic => _online.Traffic;

    /// <exception cref="IOException">The port, the content or the data folder cannot be used; the message says why.</exception>
    public static async Task<LocalServer> StartAsync(ServerOptions options)
    {
        var server = new LocalServer(options);
        try
        {
            await server._application.StartAsync();
            server._world.Tickets.Address = server.Address;
            server.TellAddress();
            server._database.KeepCopy();
            return server;
        }
        catch (IOException e) when (e.InnerException is AddressInUseException)
        {
            await server.DisposeAsync();
            throw new IOException($"Port {options.Port} is taken by another program. Choose another one with --port.", e);
        }
        catch
        {
            await server.DisposeAsync();
            throw;
        }
    }

    /// <summary>Changes what is stored from outside the game, as tests and tools do to begin where they want.</summary>
    public Task ChangeAsync(Action<Call> change) =>
        _database.ChangeAsync(records => change(new Call(_world, records, Arguments.None)));

    public async ValueTask DisposeAsync()
    {
        _addressFile.Retire();
        _online.Dispose();
        await _application.StopAsync();
        await _application.DisposeAsync();
        _database.Dispose();
        _world.Dispose();
    }

    /// <summary>0, which stands for any other one, when somebody has taken the port.</summary>
    private static int IfFree(int port)
    {
        try
        {
            using var probe = new TcpListener(IPAddress.Loopback, port);
            probe.Start();
            return port;
        }
        catch (SocketException)
        {
            return 0;
        }
    }

    private void TellAddress()
    {
        try
        {
            _addressFile.Write(Address);
        }
        catch (IOException e)
        {
            _world.Options.Report($"Other games will not find this server: {e.Message}");
        }
    }

    private static WebApplication Build(World world, Database database, OnlineServer online)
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
            // A game whose window is held still reads nothing for a while; its download goes on afterwards.
            kestrel.Limits.MinResponseDataRate = null;
            // Clients look for header names as they are spelled here; newer protocols send them in lower case.
            kestrel.Listen(IPAddress.Loopback, world.Options.Port, listen => listen.Protocols = HttpProtocols.Http1);
        });

        // A refusal that the game does not know ends the start with its reason, instead of every call without one.
        RuntimeHelpers.RunClassConstructor(typeof(ApiError).TypeHandle);
        var api = new ApiServer(world, database);
        var content = new ContentServer(world.Options, world.Assets, world.Master.Boosters);

        var application = builder.Build();
        application.Use((context, next) => LogAsync(context, next, world.Options));
        application.Use(CollapseSlashes);
        application.UseWebSockets(new WebSocketOptions { KeepAliveInterval = TimeSpan.Zero });
        application.UseRouting();
        new StoreServer(world, database).Map(application);
        new SocialServer(world, database).Map(application);
        application.Map("/api/current/{name}", api.AnswerAsync);
        application.Map("/socket.io/", online.AcceptAsync);
        application.MapGet("/master/asset/{name}", content.SendListAsync);
        application.MapGet("/master/files/{**key}", content.SendFileAsync);
        application.MapGet("/webview/{page}", content.SendPageAsync);
        return application;
    }

    /// <summary>One line for each request, without its query, which holds device ids, and one for what failed unexpectedly.</summary>
    private static async Task LogAsync(HttpContext context, RequestDelegate next, ServerOptions options)
    {
        var started = Stopwatch.GetTimestamp();
        // Before the client has its reply, so that the lines stand in the order in which it asked.
        context.Response.OnStarting(() =>
        {
            var elapsed = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
            options.Log($"{context.Request.Method} {context.Request.Path} {context.Response.StatusCode} {elapsed:0.0} ms");
            return Task.CompletedTask;
        });
        try
        {
            await next(context);
        }
        catch (Exception e) when (!context.Response.HasStarted && !context.RequestAborted.IsCancellationRequested)
        {
            context.Response.StatusCode = (e as Microsoft.AspNetCore.Http.BadHttpRequestException)?.StatusCode ?? StatusCodes.Status500InternalServerError;
            options.Report($"{context.Request.Path} failed: {e}");
        }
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
