/*
 * Turns the outcome of a spin, a square or a used item into counter changes and the next state.
 * PocketAction and UseItem either start a walk or finish on the spot; a walk ends in BlockAction,
 * which may call for another spin. QuestManager holds the results already, so CountUp only brings
 * the display up to date. EndTurn then chooses between a battle and the play state.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

// What follows from a pocket, a square and an item.
public partial class SceneBoardGame
{
    /// <summary>What the square does on which a walk has ended.</summary>
    protected virtual void BlockAction() => ShowBlockTutorial(GetCurrentBlock(), () => effector.GetItem(() =>
    {
        // Kinds from TYPE_RLT1 upwards are roulette squares: the turn goes on with another spin
        // and does not reach EndTurn.
        var block = GetCurrentBlock();
        if (block >= BoardData.TYPE_RLT1)
        {
            ChangeState(stateRoulette);
            return;
        }

        CountUp(PrizeOf(block));
        EndTurn();
    }));

    private static void ShowBlockTutorial(int block, Action onComplete)
    {
        // Kinds without a lecture give null and go straight on to onComplete.
        int? lecture = block switch
        {
            BoardData.TYPE_NORMAL => TutorialData.ID_BOARD_GOLD_BLOCK,
            BoardData.TYPE_BOSS => TutorialData.ID_BOARD_BOSS_BLOCK,
            BoardData.TYPE_FORT => TutorialData.ID_BOARD_FORT_BLOCK,
            _ => null,
        };
        if (lecture is { } id)
        {
            Tutorial.Trigger(id, QuestManager.IsTutorial(), _ => onComplete());
        }
        else
        {
            onComplete();
        }
    }

    private static void ShowHeadResult(int hp, int heal, Action callback) =>
        DialogController.ShowAlert("体力回復", $"体力を{heal}回復  体力{hp}→{hp + heal}", callback);

    private void PocketAction(RouletteData.Pocket? pocket, int moveStep) => effector.PocketEffect(pocket, () =>
    {
        if (pocket?.func == PocketFunction.FUNC_GO)
        {
            // EndTurn is left out here because the walk ends in BlockAction, which finishes the
            // turn itself.
            Walk(moveStep);
            return;
        }

        if (pocket is not null && BoardItem.Of(pocket) is { } prize)
        {
            CountUp(prize);
        }

        EndTurn();
    });

    /// <summary>The counters follow what the rules have given. Items of any number lie in one box.</summary>
    private void CountUp((int Type, int Count) prize)
    {
        // Battle kinds match no case and change no counter; EndTurn deals with them.
        switch (prize.Type)
        {
            case BoardItem.TYPE_GOLD:
                AddGold(prize.Count);
                break;
            case BoardItem.TYPE_ITEM:
                AddBox(1, QuestManager.GetBox());
                break;
            case BoardItem.TYPE_BOX or BoardItem.TYPE_GOLD_BOX:
                AddBox(prize.Count, QuestManager.GetBox());
                break;
            case BoardItem.TYPE_HEAL:
                lifeGauge.Heal(prize.Count);
                break;
        }
    }

    /// <summary>The rules say whether there is a battle: a pocket or square may have found nobody to fight.</summary>
    private void EndTurn()
    {
        if (QuestManager.InBattle())
        {
            Battle(QuestManager.GetBattleMonsterId());
        }
        else
        {
            ChangeState(statePlay);
        }
    }

    private void Walk(int moveStep)
    {
        // The steps must be set first, since ChangeState runs onStart, which reads them at once.
        stateMove.SetMovement(moveStep);
        ChangeState(stateMove);
    }

    private void onQuestItemClick(Item item)
    {
        // Refused before QuestManager.UseItem is called, so a heal at full life does not use up
        // the item.
        if (item.GetUseEffect()?.func == UseItemData.FUNC_HEAL && QuestManager.GetLife() >= QuestManager.MAX_LIFE)
        {
            DialogController.CreateDialog<ConfirmBoard>()
                .Show("アイテム使用確認", "体力が減っていませんので、\nアイテムは使用できません。", static () => { }, null);
            return;
        }

        QuestManager.UseItem(item.GetId(), 1, moveStep => UseItem(item.GetUseEffect()!, moveStep));
    }

    /// <summary>The game was closed while an item was being used.</summary>
    private void ResumeItem()
    {
        if (QuestManager.ItemInUse is { } id)
        {
            QuestManager.UseItem(id, 1, moveStep => UseItem(UseItemData.Get(id)!, moveStep));
        }
    }

    private void UseItem(UseItemData effect, int moveStep)
    {
        Sound.PlaySe(effect.se);
        if (effect.func == UseItemData.FUNC_GO)
        {
            Walk(moveStep);
        }
        else if (effect.func == UseItemData.FUNC_HEAL)
        {
            // Arguments are evaluated from left to right, so Life is read before Heal changes the
            // gauge. With 30 life and a heal of 20 the alert shows 30→50.
            ShowHeadResult(lifeGauge.Life, lifeGauge.Heal(effect.args[0]), () => ChangeState(statePlay));
        }
    }
}
