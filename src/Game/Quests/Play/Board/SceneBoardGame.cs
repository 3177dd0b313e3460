/*
 * Sets up the board's screen and connects its views to the states and effects that run it.
 * onCreate finds the quest, builds the world, the effector and the counters, wires the buttons to
 * currState and finally enters the loading state. From then on onUpdate drives the effect queue,
 * the state and the touch handling. The counters are animated towards totals that QuestManager
 * already holds.
 */
using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Quests.Rules;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>A quest on its board. <see cref="QuestManager"/> has decided every outcome; this screen plays it back.</summary>
public partial class SceneBoardGame : SceneBase
{
    private const int DefaultQuest = 101;

    private QuestData questData = null!;
    private BoardGameEffector effector = null!;
    private TextView txtBox = null!;
    private TextView txtGold = null!;
    private LifeGaugeView lifeGauge = null!;
    private RouletteView rltView = null!;

    // The wheel of the next spin, with the button as its hub. It shows while the board waits for the player.
    private View _restingRoulette = null!;
    private RouletteWheel _restingWheel = null!;

    protected RouletteButton btnRlt { get; private set; } = null!;

    protected override void onCreate()
    {
        AllowSceneStack(true);
        EnableBackKey(true);
        EnableMultiTouch(true);
        // A recovered quest takes its id from the rules, not from the intent.
        var questId = GetIntent().Get("recovery", false) ? QuestManager.GetId() : GetIntent().Get("questId", DefaultQuest);
        questData = QuestData.Get(questId) ?? throw new InvalidOperationException($"There is no quest {questId}.");

        CreateWorld();
        effector = new(this);
        // Until StateLoad enables them, effects would end unseen, though their callbacks still
        // run.
        effector.SetEnabled(false);
        Need<ImageView>("ImgBg").SetImageSource(questData.LandPicture);
        Need<ObjectWrapper>($"Air{questData.bgId}").SetActive(true);
        ShowFace(UserData.GetSkin());
        txtBox = Need<TextView>("TxtBox");
        txtGold = Need<TextView>("TxtGold");
        lifeGauge = Need<LifeGaugeView>("GaugeLife");
        lifeGauge.SetMax(QuestManager.MAX_LIFE);
        rltView = Need<RouletteView>("RouletteView");
        _restingRoulette = Need<View>("RestingRoulette");
        _restingWheel = _restingRoulette.Need<RouletteWheel>("ctrl_Wheel");
        _restingRoulette.SetVisible(false);
        RefreshUI(updateBox: true);

        btnRlt = Need<RouletteButton>("BtnRoulette");
        // The lambda looks up currState at the press, so one listener serves whichever state is
        // current.
        Wire(btnRlt, () => currState.onRouletteClick());
        Wire(Need<ButtonView>("BtnItem"), () => currState.onItemClick());
        Wire(Need<ButtonView>("BtnOption"), () => currState.onOptionClick());
        // Comes last, because it enters StateLoad, whose work uses the effector, the views and the
        // button set up above.
        CreateStates();
    }

    protected override void onUpdate()
    {
        // Runs first, since a callback of an effect may change the state; the new state then gets
        // its update in the same frame.
        effector.Update();
        currState.onUpdate();
        FollowFingers();
    }

    /// <summary>
    /// The back key acts like the options button, so it opens the menu only in a state that handles
    /// it.
    /// </summary>
    protected override void onBackPressed() => currState.onOptionClick();

    private void Wire(ButtonView button, Action onClick) => button.SetOnClickListener(_ =>
    {
        CloseBalloons();
        onClick();
    });

    private void RefreshUI(bool updateBox)
    {
        // Left out after a battle, where the total already includes the box just won; AddBox
        // counts up to it after the caption.
        if (updateBox)
        {
            txtBox.SetText($"{QuestManager.GetBox()}");
        }

        txtGold.SetText(Util.NumberString(QuestManager.GetGold()));
        Write("TxtStage", questData.GetFullName());
        lifeGauge.SetLife(QuestManager.GetLife());
    }

    private void ShowFace(int skin) => Need<SkinIcon>("Skin").SetSkin(skin, SkinData.EMOTION_NORMAL);

    /// <summary>The counter shows normal boxes only, but it runs for every kind.</summary>
    private void AddBox(int count, int total) =>
        Tweens.Value(txtBox, Math.Max(0, total - count), total, count * 0.2f, boxes => txtBox.SetText($"{(int)boxes}"));

    /// <summary>
    /// The total already contains the prize, so the start is worked out backwards: with 500 held
    /// after winning 100, the text runs from 400 to 500.
    /// </summary>
    private void AddGold(int count) =>
        Tweens.Value(txtGold, QuestManager.GetGold() - count, QuestManager.GetGold(), 0.5f, gold => txtGold.SetText(Util.NumberString((int)gold)))
            .Ease(Easing.InQuart);

    private void PlayMusic() => Sound.PlayBgm(questData.bgm is { } name ? "sound/bgm/" + name : null, true);
}
