/*
 * Shows a random tip that suits the player's level and replaces it after a set delay. Show makes
 * the view visible and calls Run, which picks a tip and schedules itself again; Close and
 * onDestroy cancel the routine kept in run.
 */
using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Home;

/// <summary>Shows one game tip after another while the player waits.</summary>
public class TipsView : View
{
    private const string LAYOUT = "default/default_Loading/UI_DL_00002000_Tips";

    private readonly TextView? title;
    private readonly TextView? contents;
    private readonly ImageView? icon;
    /// <summary>
    /// No tip has index -1, so the first pick leaves none out.
    /// </summary>
    private int dispIndex = -1;
    private Routine? run;

    public TipsView() : this(LAYOUT)
    {
    }

    public TipsView(string path) : this(Inflate(path))
    {
    }

    public TipsView(SceneObject obj) : base(obj)
    {
        // A layout may lack any of these three; the setters then do nothing.
        title = FindView<TextView>("Text_TipsTitle");
        contents = FindView<TextView>("Text_Tips");
        icon = FindView<ImageView>("Img_Tips");
        SetVisible(false);
    }

    public virtual void Show()
    {
        SetVisible(true);
        Run();
    }

    public void Close()
    {
        Runnable.Cancel(run);
        SetVisible(false);
    }

    public void SetTitle(string text) => title?.SetText(text);

    public void SetContents(string text) => contents?.SetText(text);

    public void SetImage(string name)
    {
        var path = "tips/" + name;
        var isThere = name.Length > 0 && AssetManager.Load<Sprite>(path) is not null;
        if (isThere)
        {
            icon?.SetImageSource(path);
        }

        // A tip without a picture hides the icon, which would otherwise still show the last tip's.
        icon?.SetVisible(isThere);
    }

    protected override void onDestroy()
    {
        base.onDestroy();
        Runnable.Cancel(run);
    }

    private void Run()
    {
        // The current tip is left out so that none shows twice running: with three fitting tips
        // and index 1 on display, the pick is from 0 and 2. If no other fits, the current one
        // stays and the timer goes on.
        var others = Enumerable.Range(0, TipsData.Count()).Where(index => index != dispIndex && IsFor(TipsData.GetAt(index))).ToList();
        if (others.Count > 0)
        {
            dispIndex = others[Util.Rand(others.Count)];
            var tip = TipsData.GetAt(dispIndex);
            SetTitle(tip.title);
            SetContents(tip.contents);
            SetImage(tip.icon);
        }

        // Show may be called while a timer is running; without this cancel two would change the
        // tips side by side.
        Runnable.Cancel(run);
        run = Runnable.Delay(Run, DefineData.GetInt("TIPS_CHANGE_MILLISECOND"));
    }

    /// <summary>
    /// A tip of level 5 appears from player level 5 on, and a show of 0 keeps it out altogether.
    /// </summary>
    private static bool IsFor(TipsData tip) => tip.show != 0 && tip.level <= UserData.GetLv();
}
