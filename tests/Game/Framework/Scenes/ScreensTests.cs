/*
 * Plays through a small application of three screens by clicking visible texts and pressing the
 * back key. The menu opens the card list, the list opens a card's detail, and selling there asks
 * in a dialog and sends a result back to the list. The shared base gives each screen its title,
 * its slide animations and its way back. Time is advanced after each action to let slides and
 * dialogs finish.
 */
using Quorvel.Engine;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Framework;

/// <summary>Screens, services and dialogs together, as a player meets them.</summary>
public sealed class ScreensTests : IDisposable
{
    private readonly HeadlessHost _host;

    public ScreensTests()
    {
        // The screens have to be registered before the host is created, as it opens "Menu" by
        // name.
        Stage.AddScreen<Menu>("Menu");
        Stage.AddScreen<Cards>("Cards");
        Stage.AddScreen<CardDetail>("CardDetail");
        _host = new("Menu");
        _host.Advance(0.5f);
    }

    public void Dispose() => _host.Dispose();

    [Fact]
    public void A_player_goes_three_screens_deep_and_brings_a_card_back()
    {
        _host.Click("カード");
        _host.Advance(1);
        _host.Click("フェニックス");
        _host.Advance(1);
        Assert.True(_host.Sees("フェニックスの詳細"));

        _host.Click("売却");
        _host.Advance(0.5f);
        Assert.True(_host.Sees("売却しますか？"));
        // The back key belongs to the dialog first, and to the screen only once the dialog has gone.
        _host.Press(Key.Escape);
        _host.Advance(0.5f);
        Assert.True(_host.Sees("フェニックスの詳細"));
        Assert.False(_host.Sees("売却しますか？"));

        _host.Click("売却");
        _host.Advance(0.5f);
        _host.Click("はい");
        _host.Advance(1);
        // The list has stayed alive below the detail, and its label now shows the result.
        Assert.True(_host.Sees("1枚売却しました"));
        _host.Press(Key.Escape);
        _host.Advance(1);
        Assert.True(_host.Sees("カード"));
        // The menu is the last screen, so going back from it quits.
        _host.Press(Key.Escape);
        _host.Advance(1);
        Assert.True(App.IsQuitting);
    }

    private abstract class Screen : SceneBase
    {
        /// <summary>
        /// Read while the base creates the screen, so an override may use the intent but nothing
        /// its own onCreate sets up later.
        /// </summary>
        protected abstract string Title { get; }

        protected TextView? Label { get; private set; }

        protected override void onCreate()
        {
            EnableBackKey(true);
            // Keeps this screen waiting below the next one; otherwise it would be destroyed and
            // could not receive a result.
            AllowSceneStack(true);
            var slide = new TransitionAnimation.Slide();
            SetEnterAnimation(slide);
            SetExitAnimation(slide);
            Label = new TextView();
            Label.SetText(Title);
            Label.SetPosition(0, 300);
            AddView(Label);
        }

        protected void AddButton(string text, View.OnClick onClick)
        {
            var button = new ButtonView();
            button.SetText(text);
            button.SetOnClickListener(onClick);
            AddView(button);
        }
    }

    private sealed class Menu : Screen
    {
        protected override string Title => "メニュー";

        protected override void onCreate()
        {
            base.onCreate();
            // The card list is opened with request code 1, but the menu does not override
            // onSceneResult and so ignores the answer.
            AddButton("カード", _ => StartScene("Cards", null, 1));
        }
    }

    private sealed class Cards : Screen
    {
        protected override string Title => "カード一覧";

        protected override void onCreate()
        {
            base.onCreate();
            AddButton("フェニックス", _ => StartScene("CardDetail", new Intent().Set("name", "フェニックス"), 2));
        }

        protected override void onSceneResult(int requestCode, int resultCode, Intent? data)
        {
            // Leaving the detail by the back key sets no result, so the code is not RESULT_OK and
            // the label stays. With RESULT_OK the data is there, because Sell sets both together.
            if (requestCode == 2 && resultCode == RESULT_OK)
            {
                Label!.SetText($"{data!.Get("sold", 0)}枚売却しました");
            }
        }
    }

    private sealed class CardDetail : Screen
    {
        protected override string Title => GetIntent().Get("name", "") + "の詳細";

        protected override void onCreate()
        {
            base.onCreate();
            // Only the positive answer sells; the other callback does nothing, and the detail
            // remains open.
            AddButton("売却", _ => DialogController.CreateDialog<ConfirmBoard>().Show("確認", "売却しますか？", Sell, static () => { }));
        }

        private void Sell()
        {
            // Set before Finish, which hands the result to the screen below.
            SetResult(RESULT_OK, new Intent().Set("sold", 1));
            Finish();
        }
    }
}
