/*
 * Counts up the gold and experience of a quest and celebrates levels on the way. Fill must come
 * first, as it works out the experience before the quest and the levels at both ends. CountUp then
 * plays the whole show; Hurry writes the totals and makes up for levels not yet celebrated. Both
 * yield nested routines, so they have to run through Steps.Flatten.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Quests.Play;

/// <summary>Gold and experience of a quest, counted up, and the levels that they bring.</summary>
internal sealed class RewardPanel(SceneObject obj) : View(obj)
{
    private const float PointsASecond = 40;
    private const float LongestCount = 3;
    private const float Pause = 0.5f;

    private int getGold;
    private int getExp;
    private int expUser;
    private int lvBase;
    /// <summary>
    /// The last level celebrated so far; it climbs from lvBase to lvNew, and tells Hurry what is
    /// left.
    /// </summary>
    private int lvOld;
    private int lvNew;

    /// <summary>True while a level is celebrated, which no tap cuts short.</summary>
    public bool showLevelUP { get; private set; }

    /// <summary>The player has the experience already.</summary>
    public void Fill(QuestData? quest, int gold, int exp)
    {
        getGold = gold;
        getExp = exp;
        // Total minus gain gives the starting point: 1200 now with 300 gained counts from 900. It
        // is never below zero.
        expUser = Math.Max(UserData.GetExp() - exp, 0);
        lvBase = lvOld = UserLevelData.GetLv(expUser);
        lvNew = Math.Max(UserLevelData.GetLv(expUser + exp), lvOld);
        Write("Text_Stage", quest?.GetGroupName() ?? "");
        Write("Text_Area", quest?.name ?? "");
        Need<SkinIcon>("Img_Player").SetSkin(UserData.GetSkin(), SkinData.EMOTION_NORMAL);
        ShowLevel(0);
    }

    public IEnumerator<object?> CountUp()
    {
        foreach (var gold in Count(getGold))
        {
            Write("Text_Gold_Value", Util.NumberString(gold));
            yield return null;
        }

        yield return new WaitSeconds(Pause);
        foreach (var exp in Count(getExp))
        {
            Write("Text_Exp_Value", Util.NumberString(exp));
            ShowLevel(exp);
            while (lvOld < UserLevelData.GetLv(expUser + exp))
            {
                Sound.PlaySe("sound/se/sej_01");
                // Raised before the caption plays, once for each level, so a gain of three levels
                // gives three captions.
                yield return Celebrate(++lvOld);
            }

            yield return null;
        }

        yield return new WaitSeconds(Pause);
        if (lvBase != lvNew)
        {
            yield return TellGains();
        }
    }

    /// <summary>Shows the totals at once, and celebrates the last level when the count has not come to it.</summary>
    public IEnumerator<object?> Hurry()
    {
        Write("Text_Gold_Value", Util.NumberString(getGold));
        Write("Text_Exp_Value", Util.NumberString(getExp));
        ShowLevel(getExp);
        if (lvOld < lvNew)
        {
            // One caption for the last level, however many were skipped: with 4 celebrated and 7
            // reached, only 7 is shown.
            yield return Celebrate(lvOld = lvNew);
            yield return TellGains();
        }
    }

    /// <summary>
    /// 20 points take half a second, 120 or more take the full three; zero points yield just the
    /// final 0.
    /// </summary>
    private static IEnumerable<int> Count(int points) => Steps.Count(points, Math.Min(points / PointsASecond, LongestCount));

    private IEnumerator<object?> Celebrate(int level)
    {
        showLevelUP = true;
        var caption = new View("captions/Cap_LV_00001000_LevelUp");
        AddView(caption);
        caption.Write("Txt", $"{level}");
        yield return Steps.Await(done => caption.Play("On", _ => done()));
        caption.Destroy();
        showLevelUP = false;
    }

    private IEnumerator<object?> TellGains()
    {
        showLevelUP = true;
        var board = DialogController.CreateDialog<LevelUPBoard>();
        board.Show(lvBase, lvNew);
        yield return Steps.Await(board.SetOnCloseListener);
        showLevelUP = false;
    }

    private void ShowLevel(int gained)
    {
        Write("Text_LvValue", $"{UserLevelData.GetLv(expUser + gained)}");
        Need<ImageView>("Gauge").SetFillAmount(UserLevelData.GetExpRatio(expUser + gained));
    }
}
