using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Cards;

/// <summary>The materials of an awakening, which spiral into the figure in waves: each wave takes one piece of every item.</summary>
internal sealed class ItemScrews
{
    private const int NUM_EMISSION = 50;
    private const int WaveMilliseconds = 200;
    private const float RollPerWave = 20;
    private const float RollPerRow = 120;
    private const float Speed = 2.5f;
    private const string Whirl = "sound/se/se_015";

    private readonly View _mount;
    private readonly List<View>[] _rows;

    /// <summary>Makes every piece in advance, so that the show itself makes nothing.</summary>
    public ItemScrews(View mount, IReadOnlyList<Item> items)
    {
        _mount = mount;
        _rows = [.. items.Select((item, row) =>
            Enumerable.Range(0, Math.Min(item.count, NUM_EMISSION)).Select(wave => Make(item, (row * RollPerRow) + (wave * RollPerWave))).ToList())];
    }

    /// <summary>Ends the step when the last piece has landed; without any it waits for a tap.</summary>
    public void Play(ShowSteps.Step step, Action onLanding)
    {
        var left = _rows.Sum(static row => row.Count);
        for (var wave = 0; wave < _rows.Select(static row => row.Count).DefaultIfEmpty().Max(); wave++)
        {
            var pieces = _rows.Select(row => row.ElementAtOrDefault(wave)).OfType<View>().ToList();
            Runnable.Delay(() => Launch(pieces), wave * WaveMilliseconds, _mount);
        }

        void Launch(List<View> pieces)
        {
            if (!step.IsCurrent)
            {
                return;
            }

            Sound.PlaySe(Whirl);
            foreach (var piece in pieces)
            {
                piece.SetActive(true);
                piece.Play("B_on", Land);
            }
        }

        void Land(View piece)
        {
            piece.SetActive(false);
            onLanding();
            if (--left == 0)
            {
                step.End();
            }
        }
    }

    private View Make(Item item, float roll)
    {
        var piece = new View("deck/Demo/DE_Demo_00002100_Screw01");
        piece.Need<ImageView>("Icon").SetImageSource(ItemIcon.PictureOf(item));
        piece.SetRotationZ(roll);
        piece.SetAnimationSpeed(Speed);
        piece.SetActive(false);
        _mount.AddView(piece);
        return piece;
    }
}
