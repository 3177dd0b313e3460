/*
 * Sets up a quest battle from the values of its intent, drives the computer's turn and fits
 * lectures in between. onCreate reads the opponent and the battle type; onReady then sets rule and
 * seed and enters the player, after which a subclass adds the opponent. onStartGame either opens
 * the battle or catches up with a saved one. Lectures wait in a queue shared by TutorialTrigger
 * and GiveNextLecture, and PauseForLecture also holds the effects meanwhile.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Play;

/// <summary>
/// A battle against the computer on a quest's board. Its moves go into the quest's save, from which it goes on after the
/// game was closed. A subclass enters the opponent.
/// </summary>
public abstract partial class BattleSceneQuest : BattleScene, QuestBattleManager.EventListener
{
    /// <summary>The lecture that is being given, and those that wait for it.</summary>
    private readonly Queue<(int Id, Tutorial.OnComplete? Callback)> _lectures = [];
    private int btlType;
    private int monsterId;
    /// <summary>
    /// While false, TutorialTrigger answers its callback with false at once and PauseForLecture
    /// does nothing.
    /// </summary>
    private bool enableTutorial = true;

    /// <summary>
    /// The cast holds because CreateManager makes a QuestBattleManager.
    /// </summary>
    protected QuestBattleManager Quest => (QuestBattleManager)battleManager;

    /// <summary>Who is fought when the intent names nobody.</summary>
    protected abstract int DefaultMonsterId { get; }

    public int GetMonsterId() => monsterId;

    public void SetMonsterId(int id) => monsterId = id;

    public int GetQuestBattleType() => btlType;

    public bool IsBoss() => btlType == QuestData.BATTLE_BOSS;

    public override int GetBattleType() => UserMissionProgress.QuestBattleType(btlType);

    /// <summary>
    /// The id may belong to an NPC or a monster. The NPC's music comes first; the monster is looked
    /// up when there is no such NPC or it names no music.
    /// </summary>
    public override void PlayBgm() =>
        Sound.PlayBgm("sound/bgm/" + (NpcData.Get(monsterId)?.bgm ?? MonsterData.Get(monsterId)?.GetBgm()), true);

    public override void onReady()
    {
        base.onReady();
        var (intent, rule) = (GetIntent(), battleManager.GetRule());
        // Index 0 is the player, who is entered below before a subclass enters the opponent.
        rule.firstPlayerIdx = intent.Get("isPlayFirst", true) ? 0 : 1;
        rule.continueCount = intent.Get("continueCount", -1);
        rule.enableJokerTime = intent.Get("enableJokerTime", true);
        rule.enableForceJoker = intent.Get("enableForceJoker", false);
        battleManager.SetRule(rule);
        battleManager.SetRandomSeed(intent.Get("btlSeed", 0));
        battleManager.EntryPlayer(
            UserData.GetUid(), UserData.GetName(), UserData.GetTitle(), UserData.GetSkin(), UserData.GetRankPoint(), UserData.GetAttr(),
            intent.Get("playerLife", BattleManager.INITIAL_PLAYER_LIFE), DeckOf(intent), intent.Get<Card?>("friendCard", null));
    }

    public override void onStartGame()
    {
        // A saved battle is not opened anew: CatchUp takes the recovery, and the base opening is
        // skipped.
        if (Quest.RequireRecovery())
        {
            CatchUp(Quest.Recovery);
        }
        else
        {
            base.onStartGame();
        }
    }

    /// <summary>The computer answers its own questions inside the engine.</summary>
    public override void onSelectTarget(BattleManager.Player player, int mode, BattleManager.Card? card, BattleManager.TargetMask mask)
    {
        if (battleManager.IsSelf(player))
        {
            base.onSelectTarget(player, mode, card, mask);
        }
    }

    public override void onDraw(BattleManager.Player player, BattleManager.Card card, bool addHand)
    {
        base.onDraw(player, card, addHand);
        // Leaves out the spells with a special role, so that the lecture about spells meets an
        // ordinary one.
        var isPlainSpell = card.IsSpell() && !card.IsRedraw() && !card.IsSevenKill() && card.GetId() is not (CardCodes.JOKER or CardCodes.JOKER_TIME);
        if (battleManager.IsSelf(player) && isPlainSpell && effector.IsEnabled())
        {
            effector.Wait(() => TutorialTrigger(TutorialData.ID_BATTLE_SPELL));
        }
    }

    public override void onPutField(BattleManager.Player player, BattleManager.Card card)
    {
        base.onPutField(player, card);
        // Only the opponent's monsters of a race other than the normal one call for this lecture,
        // and not during the opening.
        if (!battleManager.IsSelf(player) && !battleManager.IsPreTurn() && card.IsMonster() && card.GetRace() != CardCodes.RACE_NORMAL)
        {
            PauseForLecture(TutorialData.ID_BATTLE_RACE);
        }
    }

    public virtual void onCounterChanged(BattleManager.Player player, int idx, QuestBattleManager.ActionCounter? counter)
    {
        effector.UpdateCounter(idx, counter, null);
        // A null counter does not match. A count of 1 passes without a lecture, a count of 0
        // brings it.
        if (counter is { count: < 1 })
        {
            PauseForLecture(TutorialData.ID_BATTLE_COUNT_DOWN_ACTION);
        }
    }

    /// <summary>The player's deck that an intent names.</summary>
    internal static DeckData.Deck DeckOf(Intent intent)
    {
        // An intent without an id means deck 1. An id without a deck throws, so callers never
        // receive null.
        var id = intent.Get("deckId", 1);
        return DeckData.GetDeck(id) ?? throw new InvalidOperationException($"The player has no deck {id}.");
    }

    protected void EnableQuestTutorial(bool enabled) => enableTutorial = enabled;

    protected override BattleManager CreateManager() => new QuestBattleManager(this);

    protected override void onCreate()
    {
        base.onCreate();
        var intent = GetIntent();
        SetMonsterId(intent.Get("monsterId", DefaultMonsterId));
        btlType = intent.Get("btlType", QuestData.BATTLE_MOB);
        // Without enableLogging the manager gets null in place of the quest's list of logs.
        Quest.EnableLogging(intent.Get("enableLogging", false) ? QuestManager.BattleLogs : null);
        // Assigned after base.onCreate, so that these states count whatever it has put there.
        statePreTurn = new StatePreTurn(this);
        stateTurnWait = new StateTurnEnemy(this);
        SetJokerTimeParam(intent.Get("jokerTimeParam", 0f));
        // Relies on btlType, which has been read from the intent above.
        if (IsBoss())
        {
            effector.EnableIntro(true);
            effector.SetWinningBgm(BattleEffector.BGM_BATTLE_BOSS_WIN);
        }
    }

    protected override void InitializePlayer()
    {
        base.InitializePlayer();
        menuView.SetMonsterInfo(1, GetSelfPlayer().enemy);
    }

    /// <summary>An opening may call for several lectures at once; they come one after another.</summary>
    private void TutorialTrigger(int id, Tutorial.OnComplete? callback = null)
    {
        if (!enableTutorial || Tutorial.IsClear(id, false))
        {
            // The callback is answered even without a lecture; PauseForLecture depends on that to
            // resume the effects.
            callback?.Invoke(false);
            return;
        }

        _lectures.Enqueue((id, callback));
        // A running lecture stays at the head of the queue until it is over. A count of 1
        // therefore means that nothing was running and this one must be started; with 2 or more,
        // GiveNextLecture moves on by itself.
        if (_lectures.Count == 1)
        {
            GiveNextLecture();
        }
    }

    private void GiveNextLecture() => Tutorial.Trigger(_lectures.Peek().Id, isShown =>
    {
        var callback = _lectures.Dequeue().Callback;
        if (_lectures.Count > 0)
        {
            GiveNextLecture();
        }

        // Comes last for a reason: if it ran before the count is checked, a lecture it triggers on
        // an empty queue would be started by TutorialTrigger and then a second time here.
        callback?.Invoke(isShown);
    });

    /// <summary>Holds the effects still behind what has just happened, for as long as it is explained.</summary>
    private void PauseForLecture(int id)
    {
        // Checked before pausing, so that a lecture already cleared does not halt the effects.
        if (enableTutorial && effector.IsEnabled() && !Tutorial.IsClear(id, false))
        {
            // Resumes whether or not the lecture was shown. If others are queued ahead, the
            // effects stay held until this one is over too.
            effector.Pause(() => TutorialTrigger(id, _ => effector.Resume()));
        }
    }

    /// <summary>The opponent's turn: its next step is asked for whenever the table has shown the last one.</summary>
    public sealed class StateTurnEnemy(BattleScene game) : StateTurnWait(game)
    {
        public override void onUpdate()
        {
            // Still needed here, as it starts the own turn when the opponent's is over.
            base.onUpdate();
            if (!game.disableInput)
            {
                ((QuestBattleManager)manager).EnemyAction();
            }
        }
    }

    /// <summary>The opening, in which some quests explain what is new in them.</summary>
    private new sealed class StatePreTurn(BattleSceneQuest quest) : BattleScene.StatePreTurn(quest)
    {
        /// <summary>
        /// Null for other quests, which then have no lecture of their own.
        /// </summary>
        private static int? LectureOfQuest => QuestManager.GetId() switch
        {
            QuestData.ID_NORMAL_1_3 => TutorialData.ID_BATTLE_JOKER,
            QuestData.ID_NORMAL_2_2 => TutorialData.ID_BATTLE_SKILL,
            QuestData.ID_NORMAL_3_1 => TutorialData.ID_BATTLE_POKER_BUFF,
            QuestData.ID_NORMAL_4_1 => TutorialData.ID_BATTLE_MONSTER,
            _ => null,
        };

        public override void onStart()
        {
            base.onStart();
            // Queued before the quest's own lecture. In ID_NORMAL_1_3 with Joker Time enabled and
            // neither lecture cleared, the one on Joker Time comes first and ID_BATTLE_JOKER
            // follows when it ends.
            if (manager.GetRule().enableJokerTime)
            {
                quest.TutorialTrigger(TutorialData.ID_BATTLE_JOKER_TIME_ENABLE);
            }

            if (LectureOfQuest is { } lecture)
            {
                quest.TutorialTrigger(lecture);
            }
        }
    }
}
