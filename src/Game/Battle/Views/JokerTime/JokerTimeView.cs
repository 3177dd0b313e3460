using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>
/// The bonus game: find the Joker among more and more face-down cards. Every find adds a Joker to the prize; a miss ends the
/// game unless luck revives it.
/// </summary>
public sealed partial class JokerTimeView : View
{
    public const int MAX_GAME_COUNT = 5;
    public const int COMPLETE_BONUS = 2;
    public const int CAP_JOKER_TIME = 0;
    public const int CAP_GET = 1;
    public const int CAP_END = 2;
    public const int CAP_COMPLETE = 3;
    public const int CAP_CHANCE_JOKER = 4;
    public const int STATE_START = 0;
    public const int STATE_END = 1;

    private static readonly string[] BackgroundStates =
        ["Loop_01_Normal", "Loop_04_Green", "Loop_05_Yellow", "Loop_06_Red", "Loop_07_Rainbow"];

    private readonly View wipe;
    private readonly View[] backs;
    private readonly View tapArea;
    private readonly HandView handView;
    private readonly CountView jokerCountView;
    private readonly CountView gameCountView;
    private readonly View cutin;
    private readonly JokerGetAnimator jokerGetAnimator;
    private readonly View[] captions;
    private readonly View effImpact;
    private readonly View effFlash;
    private readonly View fade;
    private readonly CardView openCard = new();
    private OnFinish? onFinish;
    private Action? onClose;
    private int jokerCount;
    private int gameCount;
    private int chance;
    private int state;

    // What a game that was broken off has under way comes to nothing.
    private int _game;
    private bool _isPlaying;

    public JokerTimeView(SceneObject obj) : base(obj)
    {
        wipe = Hidden("NP_Eff_JT_00020000_Wipe");
        backs =
        [
            Hidden("NP_UI_JT_00005400_ElectionBG_Green"), Hidden("NP_UI_JT_00005500_ElectionBG_Yellow"),
            Hidden("NP_UI_JT_00005600_ElectionBG_Red"), Hidden("NP_UI_JT_00005700_ElectionBG_Rainbow"),
        ];
        captions =
        [
            Hidden("NP_Cap_JT_00001000_JokerTime"), Hidden("NP_Cap_JT_00003100_JokerGet"), Hidden("NP_Cap_JT_00005000_End"),
            Hidden("NP_Cap_JT_00004100_Complete"), Hidden("NP_Cap_JT_00002000_JokerChance"),
        ];
        cutin = Hidden("NP_UI_JT_00008000_Cutin");
        effImpact = Hidden("Eff_JT_00102000_Eff_Impact");
        effFlash = Hidden("Eff_JT_00101000_Eff_ScreenFlash");
        fade = Hidden("Fade");
        jokerCountView = new(Need<View>("NP_UI_JT_00006000_GetCard"), "JokerCount", "");
        gameCountView = new(Need<View>("NP_UI_JT_00007000_State"), "StateValue", $"/{MAX_GAME_COUNT}");
        jokerGetAnimator = Need<JokerGetAnimator>("NP_UI_JT_00009000_OpenCard");
        handView = Need<HandView>("HandView");
        handView.SetOnItemClickListener((_, view, _) => onHandItemClick((CardView)view));
        tapArea = Need<View>("TapArea");
        tapArea.SetOnClickListener(_ => onTap());
        tapArea.SetEnabled(false);
        openCard.SetVisible(false);
        SetActive(false);
    }

    public delegate void OnComplete();

    /// <summary>The games won, and the prize in Jokers.</summary>
    public delegate void OnFinish(int successCnt, int jokerCnt);

    /// <summary>A quest's setting that no rule of the game reads.</summary>
    [Vocabulary]
    public float resurrectionParam { get; private set; }

    /// <summary>Hears of the outcome, once, as soon as it is decided.</summary>
    public void SetOnFinishListener(OnFinish? listener) => onFinish = listener;

    public void SetOnCloseListener(Action? listener) => onClose = listener;

    public void SetJokerTimeParam(float param) => resurrectionParam = param;

    /// <summary>Starts a game for a player of that luck and calls back once the opening covers the battle.</summary>
    public void Start(int chance, OnComplete? callback)
    {
        Tweens.Cancel(this);
        SetAlpha(1);
        SetEnabled(true);
        SetActive(true);
        jokerCount = 1;
        gameCount = 1;
        this.chance = chance;
        state = STATE_START;
        _isPlaying = true;
        ShowCounts(animate: false);
        handView.Clear();
        handView.SetScale(1);
        handView.show = false;
        foreach (var leftover in captions.Concat([fade, openCard, effFlash, effImpact]))
        {
            leftover.SetVisible(false);
        }

        SetBackgroundLv(1);
        PlayStart(callback);
    }

    /// <summary>Breaks off a game that has not come to its end. Its listeners hear nothing of that.</summary>
    public void BreakOff()
    {
        if (_isPlaying)
        {
            _isPlaying = false;
            _game++;
            StopWaitingSound();
            tapArea.SetEnabled(false);
            SetActive(false);
        }
    }

    protected override void onDestroy() => StopWaitingSound();

    private static void Announce(SystemVoiceData.ID voice, SeData.ID sound)
    {
        Sound.PlaySysVoice(SystemVoiceData.Get(voice));
        Sound.PlaySe(SeData.Get(sound));
    }

    private View Hidden(string name)
    {
        var view = Need<View>(name);
        view.SetVisible(false);
        return view;
    }

    private void After(int msec, Action step) => Runnable.Delay(Next(step), msec, this);

    /// <summary>A step that is taken only if this game still goes on by then.</summary>
    private Action Next(Action step)
    {
        var game = _game;
        return () =>
        {
            if (game == _game)
            {
                step();
            }
        };
    }

    private void PlayStart(OnComplete? callback)
    {
        wipe.PlayOnce();
        Announce(SystemVoiceData.ID.JOKER_TIME_START, SeData.ID.JT_START);
        Sound.PlayBgm("sound/bgm/bgm_battle_13", true);
        captions[CAP_JOKER_TIME].PlayOnce(Next(() =>
        {
            Redraw();
            Tutorial.Trigger(TutorialData.ID_BATTLE_JOKER_TIME, false, null);
            callback?.Invoke();
        }));
    }

    /// <summary>The hall grows more festive with every Joker, from 1 to 5.</summary>
    private void SetBackgroundLv(int lv)
    {
        Play(BackgroundStates[lv - 1]);
        for (var i = 0; i < backs.Length; i++)
        {
            backs[i].SetVisible(i == lv - 2);
        }
    }

    private void ShowCounts(bool animate)
    {
        jokerCountView.SetCount(jokerCount, animate);
        gameCountView.SetCount(gameCount, animate);
    }

    private void ReportOutcome() => onFinish?.Invoke(gameCount - 1, jokerCount);

    /// <summary>The game is over at once; its hall fades away over the table.</summary>
    private void Close()
    {
        _isPlaying = false;
        SetEnabled(false);
        Tweens.Value(this, 1, 0, FadeSeconds, SetAlpha).Then(() =>
        {
            SetActive(false);
            openCard.SetVisible(false);
        });
        onClose?.Invoke();
    }
}
