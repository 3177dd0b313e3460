/*
 * Runs the choice of many cards as a cycle: Begin sets Current and slides in the action's footer,
 * Toggle and DropUnless change what is chosen, and End, reached through Cancel or the action's
 * onBooked, brings the start footer back. The chosen cards live in the grid's own list, so they
 * must be changed in place. SceneCardList calls Toggle only while Current is set, and DropUnless
 * at each rebuild.
 */
using Quorvel.Engine.Animation;
using Quorvel.Engine.Input;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Cards;

/// <summary>The footers of the card list, with which the player chooses many cards for a <see cref="BulkAction"/>.</summary>
internal sealed class BulkSelection
{
    private const float SlideSeconds = 0.15f;

    private readonly SceneCardList _screen;
    private readonly SynthesisCardListView _grid;
    private readonly View _holder;
    private readonly View _startFooter;
    private readonly Dictionary<BulkAction, (View Footer, ButtonView Run)> _footers = [];
    /// <summary>
    /// Where the start footer was laid out; the other footers slide to the same height.
    /// </summary>
    private readonly float _restY;
    private View _shown;

    public BulkSelection(SceneCardList screen, SynthesisCardListView grid, View holder, string layout, BulkAction[] actions)
    {
        _screen = screen;
        _grid = grid;
        _holder = holder;
        _shown = _startFooter = new(layout);
        holder.AddView(_startFooter);
        _restY = _startFooter.GetPosY();
        MakeRoomFor(_startFooter);
        foreach (var action in actions)
        {
            var footer = new View(action.Layout);
            footer.SetActive(false);
            holder.AddView(footer);
            var run = footer.Need<PositiveButton>(action.RunButton);
            _footers.Add(action, (footer, run));
            Bind(_startFooter.Need<PositiveButton>(action.StartButton), during: null, () => Begin(action));
            // Run gets a copy, since End, handed over as onBooked, clears the shared list.
            Bind(run, action, () => action.Run(screen.Growth, [.. Chosen], End));
            Bind(footer.Need<NegativeButton>("Btn_Cancel"), action, () => Cancel(action));
        }
    }

    /// <summary>What the player is choosing cards for; null outside a choice.</summary>
    public BulkAction? Current { get; private set; }

    private List<UserCardData> Chosen => _grid.lstMultiSelect;

    public void Toggle(UserCardData card)
    {
        // Removal is tried first, so a chosen card can be let go whatever its copies. A card with
        // 0 copies to use up is not added.
        if (!Chosen.Remove(card) && Current!.CopiesOf(card) >= 1)
        {
            Chosen.Add(card);
        }

        Sound.PlaySe(SeData.Get(SeData.ID.BUTTON_DEFAULT));
        ShowTotals(isBeginning: false);
        _grid.NortifyDataSetChanged();
    }

    public void Clear() => DropUnless(static _ => false);

    /// <summary>Lets go of cards that may not be chosen any more, such as one that was locked meanwhile.</summary>
    public void DropUnless(Predicate<UserCardData> mayStay)
    {
        Chosen.RemoveAll(card => !mayStay(card));
        ShowTotals(isBeginning: Chosen.Count == 0);
    }

    /// <summary>A footer on its way out is still there to be tapped, so each button knows when it counts.</summary>
    private void Bind(ButtonView button, BulkAction? during, Action action) => button.SetOnClickListener(_ =>
    {
        if (Current == during && !_screen.IsBusy)
        {
            action();
        }
    });

    private void Begin(BulkAction action)
    {
        // Has to be set before Rebuild, because DisenchantMode.Lists reads it to pick the cards
        // that will be preselected.
        Current = action;
        if (action.Preselects)
        {
            Chosen.AddRange(_screen.Rebuild());
        }

        ShowTotals(isBeginning: true);
        _grid.ShowSelect(true);
        ChangeFooter(_footers[action].Footer);
    }

    private void Cancel(BulkAction action)
    {
        // Ends the choice first, so that the rebuild lists the mode's usual cards again.
        End();
        if (action.Preselects)
        {
            _screen.Rebuild();
        }
    }

    private void End()
    {
        Current = null;
        Chosen.Clear();
        _grid.ShowSelect(false);
        ChangeFooter(_startFooter);
    }

    /// <summary>
    /// Does nothing outside a choice, as Rebuild calls DropUnless then too.
    /// </summary>
    private void ShowTotals(bool isBeginning)
    {
        if (Current is not null)
        {
            var (footer, run) = _footers[Current];
            Current.ShowTotals(footer, Chosen, isBeginning);
            run.SetEnabled(Current.CanRun(Chosen));
        }
    }

    private void ChangeFooter(View next)
    {
        var hiddenY = _restY - _holder.GetHeight();
        Tweens.Cancel(_holder);
        // Starts from the footer's present height, so a change in mid-slide does not jump. Out and
        // in take 0.15 seconds each, 0.3 together; _shown changes only between the two.
        Tweens.Value(_holder, _shown.GetPosY(), hiddenY, SlideSeconds, _shown.SetPosY).Then(() =>
        {
            _shown.SetActive(false);
            _shown = next;
            next.SetPosY(hiddenY);
            next.SetActive(true);
            PointerDispatcher.NoteChange();
            MakeRoomFor(next);
            _grid.SetScrollPosition(0, false);
            Tweens.Value(_holder, hiddenY, _restY, SlideSeconds, next.SetPosY);
        });
    }

    /// <summary>
    /// With a rest height of 0 and a footer 120 high, the grid ends at 120.
    /// </summary>
    private void MakeRoomFor(View footer) => _grid.SetBottom(_restY + footer.GetHeight());
}
