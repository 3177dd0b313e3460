using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Quests.Rules;

namespace Quorvel.Game.Quests.Play;

// The battles, which are screens of their own, and the ways out of a quest.
public partial class SceneBoardGame
{
    protected const int REQUEST_BATTLE = 1;
    protected const int REQUEST_RAID = 2;

    private const int BoxCaptionDelay = 400;

    protected virtual (string Scene, int RequestCode) BattleSceneOf(int monsterId) =>
        monsterId == questData.raidId ? ("scene/MonsterBattle", REQUEST_RAID)
        : (NpcData.Get(monsterId) is null ? "scene/MonsterBattle" : "scene/NpcBattle", REQUEST_BATTLE);

    protected virtual Intent MakeResultIntent(List<Item> getItems, List<Item> getChance, List<Item> getDeck, int getExp, int getGold) =>
        QuestManager.MakeResultIntent(getItems, getChance, getDeck, getExp, getGold, QuestManager.GetFriendID());

    /// <summary>Opens the battle with a monster or a rival on a screen of its own.</summary>
    protected virtual void Battle(int monsterId)
    {
        // The battle screen takes the overlay down when it is ready.
        Loading.StartLoading(true);
        var (sceneName, requestCode) = BattleSceneOf(monsterId);
        StartScene(sceneName, MakeBattleIntent(monsterId), requestCode);
    }

    /// <summary>Ends a quest that is decided, and leaves the board.</summary>
    protected virtual void ExitQuest() => QuestManager.ExitQuest((isWin, items, chance, deck, exp, gold) =>
    {
        if (isWin)
        {
            LeaveFor("scene/QuestResult", MakeResultIntent(items, chance, deck, exp, gold));
        }
        else
        {
            LeaveFor("scene/Home", null);
        }
    });

    protected Intent MakeBattleIntent(int monsterId)
    {
        var stageId = NpcData.Get(monsterId)?.stageId ?? MonsterData.Get(monsterId)?.GetStageId() ?? 0;
        return new Intent()
            .Set("playerLife", QuestManager.GetLife())
            .Set("deckId", QuestManager.GetDeckId())
            .Set("friendCard", QuestManager.GetFriendCard())
            .Set("isPlayFirst", QuestManager.IsPlayFirst())
            .Set("continueCount", questData.continueCount)
            .Set("enableJokerTime", questData.enableJokerTime)
            .Set("jokerTimeParam", questData.jokerTimeParam)
            .Set("enableForceJoker", QuestManager.IsEnableForceJoker())
            .Set("btlType", QuestManager.GetBattleType())
            .Set("stageId", stageId != 0 ? stageId : questData.stageId)
            .Set("monsterId", monsterId)
            .Set("btlSeed", QuestManager.GetBattleSeed())
            .Set("enableLogging", true);
    }

    protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
    {
        effector.HideVersus();
        if (resultCode != RESULT_OK || requestCode is not (REQUEST_BATTLE or REQUEST_RAID) || data is null)
        {
            return;
        }

        if (data.Get("surrender", false))
        {
            RetireQuest();
            return;
        }

        var isWin = data.Get("win", false);
        QuestManager.FinishBattle(isWin, data.Get("life", 0), data.Get("noDamage", false), () => GoOnAfterBattle(isWin));
    }

    private void GoOnAfterBattle(bool isWin)
    {
        RefreshUI(updateBox: false);
        if (QuestManager.IsFinished())
        {
            ExitQuest();
            return;
        }

        if (isWin)
        {
            // The player may spin meanwhile, and the rules then have the next prize already.
            var boxes = QuestManager.GetBox();
            Runnable.Delay(() => effector.PlayItemCaption(BoardItem.TYPE_BOX, 1, () => AddBox(1, boxes)), BoxCaptionDelay, txtBox);
        }

        PlayMusic();
        // The overlay that the battle screen left behind.
        Loading.StopLoading();
        ChangeState(statePlay);
    }

    private void RetireQuest()
    {
        ChangeState(new(this));
        QuestManager.RetireQuest(() => LeaveFor("scene/Home", null));
    }

    /// <summary>Nothing leads back to the board of a quest that is over.</summary>
    private void LeaveFor(string sceneName, Intent? intent)
    {
        AllowSceneStack(false);
        StartScene(sceneName, intent, 0);
    }
}
