using Quorvel.Engine.Animation;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Quests.Play;

/// <summary>One of the two bonuses for a lucky deck: a value that counts up along its steps, and the chests that it earns.</summary>
internal sealed class BonusPart : View
{
    public const float CountSeconds = 3;

    private const float Pitch = 200;
    private const float SlideSeconds = 0.15f;

    /// <summary>Steps in view on each side of the one in the middle.</summary>
    private const int Beside = 2;

    private readonly View _label;
    private readonly TextView _counter;
    private readonly View _row;
    private readonly List<ChestBox> _boxes = [];
    private int playIndex = -1;

    public BonusPart(SceneObject obj) : base(obj)
    {
        _label = Need<View>("Counter");
        _counter = Need<TextView>("Text_Value");
        _row = Need<View>("BonusList");
        Frame = Need<ChestFrame>("Chests");
    }

    public ChestFrame Frame { get; }

    public int Value { get; set; }

    public List<Item> Items { get; set; } = [];

    /// <summary>Lays out the table of steps that was loaded last.</summary>
    public void TakeSteps()
    {
        for (var i = 0; i < BonusDataBase.Count; i++)
        {
            var (box, step) = (new ChestBox(), BonusDataBase.GetAt(i));
            box.SetTarget(step.number);
            box.SetPayout(step.bonus);
            box.SetColor(Palette.Of(this, 0));
            _row.AddView(box);
            box.SetPosition((i - Beside) * Pitch, 0);
            _boxes.Add(box);
        }
    }

    /// <summary>Counts up, celebrates the step reached, and sets the chests down.</summary>
    public IEnumerator<object?> CountUp()
    {
        foreach (var number in Steps.Count(Value, CountSeconds))
        {
            if (Show(number))
            {
                Sound.PlaySe("sound/se/se_012");
            }

            yield return null;
        }

        _label.Play("On", _ =>
        {
            if (playIndex >= 0)
            {
                Sound.PlaySe("sound/se/se_014");
                _boxes[playIndex].Open();
            }
        });
        yield return new WaitSeconds(1);
        Frame.Fill(Items);
        if (Items.Count > 0)
        {
            Sound.PlaySe("sound/se/se_073");
        }
    }

    /// <summary>Shows at once where it all ends.</summary>
    public void Hurry()
    {
        Show(Value);
        Frame.Fill(Items);
        Frame.OpenAll();
    }

    /// <summary>True when the number lights another step.</summary>
    private bool Show(int number)
    {
        _counter.SetText($"{number}");
        var reached = _boxes.TakeWhile(box => box.GetPayout(number) >= 0).Count() - 1;
        if (reached == playIndex)
        {
            return false;
        }

        while (playIndex < reached)
        {
            _boxes[++playIndex].Play("Count");
        }

        var middle = Math.Clamp(reached, Beside, Math.Max(Beside, _boxes.Count - Beside - 1));
        Tweens.Cancel(_row);
        Tweens.MoveAnchored(_row, new((Beside - middle) * Pitch, _row.GetPosY()), SlideSeconds).Ease(Easing.InOutCubic);
        return true;
    }
}
