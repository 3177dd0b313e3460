using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Battle.Play;

/// <summary>A quest battle against an opponent who plays a deck of cards as the player does.</summary>
public class NpcBattle : BattleSceneQuest
{
    private const float OpenHandScale = 0.5f;

    protected override int DefaultMonsterId => 1011;

    public override void onReady()
    {
        base.onReady();
        Quest.EntryNpc(GetMonsterId(), NpcDeckData.Get(), GetQuestBattleType());
    }

    protected sealed override void onCreate()
    {
        base.onCreate();
        PrepareBattle();
        DeckData.Load(() => NpcDeckData.Load(GetMonsterId(), battleManager.Ready));
    }

    /// <summary>Sets the screen up before the engine starts, which it does at once when the decks are at hand.</summary>
    protected virtual void PrepareBattle()
    {
        if (GetIntent().Get("showEnemyHands", false))
        {
            handView[1].SetShow(true);
            handView[1].SetScale(OpenHandScale);
        }
    }

    protected override void InitializePlayer()
    {
        base.InitializePlayer();
        var npc = (QuestBattleManager.Npc)GetSelfPlayer().enemy;
        GetPlayerView(npc).SetNpc(npc);
    }
}
