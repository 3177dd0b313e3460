/*
 * Builds a grid of toggle buttons from a set of choices and reports the code of the one tapped.
 * Offer creates the buttons and records them in tglSelect, which Show(now) reads to light the
 * current one and SetMask to grey one out. Offer must therefore run before either, as it does in
 * Ask and in the protected constructor.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>A board of buttons of which one is in force. A tap reports its code and closes the board.</summary>
public class ChoiceBoard : CommonDialog
{
    private const int Columns = 2;
    private const float ColumnPitch = 424;
    private const float RowPitch = 112;

    private readonly List<(int Code, ButtonView Button)> tglSelect = [];
    private OnToggleClick? cbClick;

    public ChoiceBoard() : base("deck/ChoiceBoard")
    {
    }

    protected ChoiceBoard(string title, IEnumerable<Choice> choices) : this() => Offer(title, choices);

    public delegate void OnToggleClick(int code);

    /// <summary>Opens a board for any set of choices.</summary>
    public static ChoiceBoard Ask<T>(Choices<T> choices, int now, OnToggleClick onChosen) where T : Choice
    {
        var board = DialogController.CreateDialog<ChoiceBoard>();
        board.Offer(choices.Title, choices.All);
        board.SetOnToggleClickListener(onChosen);
        board.Show(now);
        return board;
    }

    public void SetOnToggleClickListener(OnToggleClick? callback) => cbClick = callback;

    public void Show(int now)
    {
        foreach (var (code, button) in tglSelect)
        {
            button.Need<View>("On").SetActive(code == now);
        }

        Show();
    }

    /// <summary>Greys the button at a position out.</summary>
    public void SetMask(int mask)
    {
        // The argument is a position in the list, not a choice's code. Outside the list the lookup
        // yields a default tuple whose Button is null, so nothing happens.
        if (tglSelect.ElementAtOrDefault(mask).Button is { } button)
        {
            button.SetEnabled(false);
            button.SetAlpha(0.4f);
        }
    }

    private void Offer(string title, IEnumerable<Choice> choices)
    {
        SetTitle(title);
        var holder = Need<View>("Toggles");
        foreach (var (position, choice) in choices.Index())
        {
            var button = new ButtonView("deck/ChoiceToggle");
            button.SetName($"Toggle_{position + 1:D2}");
            button.SetText(choice.Label);
            var icon = button.Need<ImageView>("Icon");
            icon.SetActive(choice.Icon is not null);
            icon.SetImageSource(choice.Icon);
            if (choice.Icon is null)
            {
                // Nothing stands before the label, which else makes room for it.
                button.Need<View>("Text").SetPosX(0);
            }

            // cbClick is read at the tap, so a listener set after the buttons were built still
            // gets the code.
            button.SetOnClickListener(_ => Answer(() => cbClick?.Invoke(choice.Code)));
            holder.AddView(button);
            // Two columns lie either side of the centre: position 0 lands at (-212, 0), position 3
            // at (212, -112).
            button.SetPosition(((position % Columns) - 0.5f) * ColumnPitch, position / Columns * -RowPitch);
            tglSelect.Add((choice.Code, button));
        }

        // The layout's own height already covers the first row. Five choices give 4 / 2 = 2
        // further rows, so 224 is added; one or two choices add nothing.
        SetHeight(GetHeight() + ((tglSelect.Count - 1) / Columns * RowPitch));
    }
}
