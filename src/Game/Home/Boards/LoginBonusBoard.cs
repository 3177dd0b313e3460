/*
 * Builds a sheet of bonus icons and stamps those that were just granted, one after another.
 * MakeList must run before Show, because Show marks the icons that it created. Mark sorts them
 * into taken, granted and coming ones and collects the granted in iconPlay, which ListPlay then
 * works through. Derived boards change the placing through PlaceOf and the marking through
 * SetContents.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>A sheet of daily bonuses: the days before today are taken, today's is stamped, the rest are to come.</summary>
public class LoginBonusBoard : CommonDialog
{
    private const int Columns = 5;
    private const int Places = 15;
    private const int FirstStampWait = 500;
    private const int TakenWait = 100;
    private const int AfterRewardWait = 600;

    private readonly List<PrizeIcon> iconPlay = [];

    public LoginBonusBoard() : this("loginbonus/ui/UI_LB_00011000_DailyBonus")
    {
    }

    protected LoginBonusBoard(string path) : base(path)
    {
    }

    protected List<PrizeIcon> iconPrizes { get; } = [];

    protected int sheet { get; private set; }

    public void MakeList(int sheet)
    {
        this.sheet = sheet;
        // Rows beyond the fifteenth of a sheet are left out.
        var rows = LoginBonusData.All.Where(row => row.sheet == sheet).Take(Places).ToList();
        if (rows.Find(static row => row.image.Length > 0) is { } titled)
        {
            Need<ImageView>("Img_Title").SetImageSource("loginbonus/ui/Textures/" + titled.image);
        }

        foreach (var row in rows)
        {
            var (line, slot) = PlaceOf(row);
            // A row whose place is missing in the layout gets no icon, and so is neither marked
            // nor stamped.
            if (FindView($"Items_{line:00}")?.FindView($"mtp_{slot:00}") is { } place)
            {
                var icon = new PrizeIcon();
                icon.SetItem(row);
                place.AddView(icon);
                iconPrizes.Add(icon);
            }
        }
    }

    public override void Show()
    {
        // Has to come first, since it fills iconPlay, on which the button's state depends. With
        // something to stamp the button is locked already during the wait before the first stamp.
        SetContents();
        btnPositive?.SetEnabled(iconPlay.Count == 0);
        Runnable.Delay(() => ListPlay(0), FirstStampWait, content);
        base.Show();
    }

    protected virtual (int Line, int Slot) PlaceOf(LoginBonusData row) => (((row.num - 1) / Columns) + 1, ((row.num - 1) % Columns) + 1);

    protected virtual void SetContents() => Mark(iconPrizes, isAhead: false, lastTaken: null);

    /// <summary>
    /// Walks along a series. Its bonuses count as taken up to the one that is collected now or was taken last; from there on
    /// they are still to come.
    /// </summary>
    protected void Mark(IEnumerable<PrizeIcon> series, bool isAhead, int? lastTaken)
    {
        // With isAhead false, no lastTaken and ids 1 to 5 of which 3 is granted, 1 and 2 show as
        // taken, 3 is queued for its stamp, and 4 and 5 loop as coming. With nothing granted and
        // lastTaken 2, the change comes after 2 instead.
        foreach (var icon in series)
        {
            if (UserData.GetLoginBonus().Contains(icon.GetID()))
            {
                iconPlay.Add(icon);
                isAhead = true;
            }
            else if (isAhead && icon.GetID() != lastTaken)
            {
                icon.Play("Loop");
            }
            else
            {
                Runnable.Delay(() => icon.Play("Off_Loop"), TakenWait, content);
                isAhead |= icon.GetID() == lastTaken;
            }
        }
    }

    private void ListPlay(int index)
    {
        // A board that was closed in its first half second has nothing more to show.
        var isStamping = index < iconPlay.Count && !IsClosing;
        SetEnabled(!isStamping);
        btnPositive?.SetEnabled(!isStamping);
        if (!isStamping)
        {
            return;
        }

        // Each step starts from the end of the one before: stamp, reward board, its close, a
        // pause, the taken state, then the next index. The call past the last icon unlocks the
        // board.
        var icon = iconPlay[index];
        icon.Play("On", _ =>
        {
            icon.Play("On_Loop");
            var reward = DialogController.CreateDialog<LoginBonusGetBoard>();
            reward.SetOnCloseListener(() => Runnable.Delay(Settle, AfterRewardWait, content));
            reward.Show(icon.GetItem().item);
        });

        void Settle() => icon.Play("Off", _ =>
        {
            icon.Play("Off_Loop");
            ListPlay(index + 1);
        });
    }
}
