using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>A screen that stages how a card has grown. Every tap goes a step on, and the last one back to the card list.</summary>
public abstract class GrowthShowScene : SceneBase
{
    private const string BeforeKey = "cardBefore";
    private const string AfterKey = "cardEvolve";

    private ShowSteps? _steps;

    /// <summary>The mode of the card list that follows.</summary>
    protected abstract int ListType { get; }

    public static Intent MakeIntent(Card before, Card after) => new Intent().Set(BeforeKey, before).Set(AfterKey, after);

    private protected abstract ShowSteps Stage(Card before, Card after);

    protected override void onCreate()
    {
        base.onCreate();
        EnableBackKey(true);
        Need<View>("TapCtrlPanel").SetOnClickListener(_ =>
        {
            if (_steps?.Exec() == true)
            {
                ShowList();
            }
        });
    }

    protected override void onResume()
    {
        base.onResume();
        if (GetIntent().Get<Card?>(BeforeKey, null) is { } before && GetIntent().Get<Card?>(AfterKey, null) is { } after)
        {
            _steps = Stage(before, after);
            _steps.Exec();
        }
        else
        {
            ShowList();
        }
    }

    protected override void onPause() => _steps?.Stop();

    protected override void onBackPressed() => ShowList();

    private void ShowList() => StartScene(CardListIntents.Scene, CardListIntents.Make(ListType), 0);
}
