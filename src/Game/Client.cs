using Quorvel.Engine.Assets;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Net;
using Quorvel.Game.Shop;

namespace Quorvel.Game;

/// <summary>Assembles the whole game from its options and ends it cleanly. One client lives in a process at a time.</summary>
public sealed class Client : IDisposable
{
    public Client(ClientOptions options)
    {
        App.DataFolder = options.DataFolder;
        App.ShippedFolder = options.ShippedFolder;
        Define.SetServer(options.Server);
        (PlatformServices.Store, PlatformServices.Social) = (new StandInStore(), new StandInSocial());
        HomeUI.OpenCrystalShop = BuyCrystalBoard.Open;
        ComponentTypes.Register(typeof(Client).Assembly);
        AssetPackages.Opener = AssetManager.LoadPackageOf;
        AssetPackages.OpenResources();
        // A scene such as "scene/Home" lies in a package of its own.
        AssetManager.LoadPackageOf(options.FirstScene);
        Scenes.Load(options.FirstScene[(options.FirstScene.LastIndexOf('/') + 1)..], alone: true);
    }

    /// <summary>Puts every process-wide state back, so that another client can start.</summary>
    public void Dispose()
    {
        EngineState.Reset();
        GameState.Reset();
    }
}
