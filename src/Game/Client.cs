using Quorvel.Engine.Assets;
using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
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
        JoinFloors();
        UserOptionData.RecallVolumes();
        ComponentTypes.Register(typeof(Client).Assembly);
        AssetPackages.Opener = AssetManager.LoadPackageOf;
        AssetPackages.DamageFound += AssetManager.FileDataBase.Forget;
        AssetPackages.OpenResources();
        // A scene such as "scene/Home" lies in a package of its own.
        AssetManager.LoadPackageOf(options.FirstScene);
        Scenes.Load(options.FirstScene[(options.FirstScene.LastIndexOf('/') + 1)..], alone: true);
    }

    /// <summary>What the lower floors of the game need of those above them, which they do not know.</summary>
    private static void JoinFloors()
    {
        SeData.ServeDialogs();
        ApiRequest.SignInAnew = static then => UserData.SignIn(_ => then());
        UserStores.Forgotten += UserQuestData.Reset;
        UserStores.Forgotten += QuestManager.Reset;
        UserStores.CachesCleared += UserQuestData.ClearCache;
        UserStores.DayCleared += UserQuestData.ClearCache;
        HomeUI.OpenCrystalShop = BuyCrystalBoard.Open;
    }

    /// <summary>Puts every process-wide state back, so that another client can start.</summary>
    public void Dispose()
    {
        EngineState.Reset();
        GameState.Reset();
    }
}
