/*
 * Clears static state across the game by calling the Reset method of one class after another. A
 * class takes part only if its method stands in the Resets array, so new static state needs an
 * entry there. Reset may be called repeatedly, since the array itself is not changed.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Home;
using Quorvel.Game.Master;
using Quorvel.Game.Net;
using Quorvel.Game.Online;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game;

/// <summary>Everything in the game that belongs to the process, so that another client can start afresh.</summary>
public static class GameState
{
    /// <summary>
    /// The order here is the order of the calls: the entries of UserStores.Resets run before
    /// UserStores.Reset. They are copied in once, when this type is initialised.
    /// </summary>
    private static readonly Action[] Resets =
    [
        Module.Reset,
        Runnable.Reset,
        Loading.Reset,
        DialogController.Reset,
        Sound.Reset,
        ViewCacheGenerator.Reset,
        SceneBase.Reset,
        ButtonView.Reset,
        DragListenerComponent.Reset,
        ObjectWrapper.DragListenerComponent.Reset,
        AssetManager.Reset,
        AssetManager.FileDataBase.Reset,
        DownloadManager.Reset,
        HttpRequest.Reset,
        ApiRequest.Reset,
        UnhandledExceptionHandler.Reset,
        HomeUI.Reset,
        SceneHome.Reset,
        InformationData.Reset,
        Tutorial.Reset,
        SocketLink.Reset,
        MatchingServer.Reset,
        BattleServer.Reset,
        ReplayData.Reset,
        FCM.Reset,
        IAP.Reset,
        InAppPurchaseBridge.Reset,
        Define.Reset,
        SaveData.Reset,
        UnixTime.Reset,
        Util.Reset,
        MasterData.Reset,
        SeData.Reset,
        NpcDeckData.Reset,
        PrebuiltDeckDetailData.Reset,
        UserQuestData.Reset,
        QuestManager.Reset,
        .. UserStores.Resets,
        UserStores.Reset,
    ];

    /// <summary>Puts the game back to where a new process starts.</summary>
    public static void Reset()
    {
        // An exception from one entry ends the loop, and the later ones do not run.
        foreach (var reset in Resets)
        {
            reset();
        }
    }
}
