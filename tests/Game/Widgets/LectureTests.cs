/*
 * Plays tutorial lectures through the host as a player would, by buttons or the back key, and
 * checks the answers given to the caller and the record kept afterwards. Tutorial.Trigger starts a
 * lecture and reports through a callback that appends to _answers, so both the number and the
 * values of the answers can be compared. The last test is separate and covers how navigation
 * arrows are reused.
 */
using System.Numerics;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;
using Quorvel.Support;

namespace Quorvel.Game.Tests.Widgets;

public sealed class LectureTests : IDisposable
{
    private readonly PlayerHost _host = new();
    private readonly List<bool> _answers = [];

    public void Dispose() => _host.Dispose();

    [Fact]
    public void Every_lecture_can_be_paged_through_and_is_then_on_record()
    {
        // Ids run from 1 to ID_REVIEW, and OfType drops those for which Get returns null.
        foreach (var lecture in Enumerable.Range(1, TutorialData.ID_REVIEW).Select(TutorialData.Get).OfType<TutorialData>())
        {
            Assert.True(Tutorial.Trigger(lecture.id, _answers.Add));
            if (lecture.titleFile is not null)
            {
                _host.Advance(1);
                _host.Moment($"{lecture.dialogFile}-0");
            }

            _host.WaitFor("遊び方");
            // Pages count from 1, and the loop ends when the next button is gone. The previous
            // button must be missing on page 1 and present from page 2 on.
            for (var page = 1; _host.Shows("BtnNext"); page++)
            {
                _host.Advance(0.3f);
                _host.Moment($"{lecture.dialogFile}-{page}");
                Assert.Equal(page > 1, _host.Shows("BtnPrev"));
                _host.Tap("BtnNext");
                _host.Advance(0.8f);
            }

            // The record is awaited because it may come some time after the last page. The next
            // lecture starts only once it is there.
            _host.AdvanceUntil(() => UserData.IsCompleteTutorial(lecture.id), "The server never hears of the lecture.");
        }

        // Comparing with the full count also proves that no lecture has an id outside the range
        // walked above.
        Assert.Equal(Enumerable.Repeat(true, TutorialData.Count()), _answers);
    }

    [Fact]
    public void The_back_key_skips_title_and_pages_and_the_caller_still_hears_once()
    {
        Tutorial.Trigger(TutorialData.ID_DECK_EDIT, _answers.Add);
        _host.Advance(0.5f);
        Assert.False(_host.Sees("遊び方"));
        _host.Press(Key.Escape);
        _host.WaitFor("遊び方", 1);
        // The first press ends the title and brings up the pages, the second ends the pages.
        // Together they must yield a single true.
        _host.Press(Key.Escape);
        _host.Advance(3);
        Assert.Equal([true], _answers);
        Assert.False(DialogController.IsShow());
    }

    [Fact]
    public void Only_the_scripted_tutorial_repeats_a_lecture_and_only_after_a_new_sign_in()
    {
        const int id = TutorialData.ID_BATTLE_PUT;
        Tutorial.Trigger(id, true, null);
        _host.Tap("OK");
        _host.Settle();
        // A refused lecture returns false and also tells its listener false. The first call passed
        // no listener, so the one entry comes from here.
        Assert.False(Tutorial.Trigger(id, true, _answers.Add));
        Assert.Equal([false], _answers);

        _host.SignUp();
        // The two flags read separate records: after the new sign-up the ordinary one still holds,
        // while the scripted one is empty again.
        Assert.Equal((true, false), (Tutorial.IsClear(id, false), Tutorial.IsClear(id, true)));
    }

    [Fact]
    public void A_hidden_arrow_points_at_the_next_place()
    {
        var arrows = new NavigationArrow(SceneBase.GetCurrent()!.GetContentView()!);
        var (first, second) = (arrows.Show(new(100, 200)), arrows.Show(new(300, 200)));
        first.SetVisible(false);
        Assert.NotSame(first, second);
        // The second arrow is still visible, so the hidden first one must be handed out again and
        // moved.
        Assert.Same(first, arrows.Show(new(250, 400)));
        Assert.True(Vector2.Distance(new(250, 400), first.GetScreenPosition()) < 1);
    }
}
