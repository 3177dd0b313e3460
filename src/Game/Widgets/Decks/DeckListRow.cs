/*
 * Fills a deck banner from a DeckDispData, which has already counted races, empty slots and luck.
 * SetData rebuilds the grid of counts through SetRaceValue, appends the cell for empty slots, then
 * sets luck, face and sleeve. It also stores the deck's id, which a later tap on the face reports,
 * so a row can be refilled for another deck.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>The banner of a deck: its name and face, its races, its luck and its sleeve.</summary>
public partial class DeckListRow : View
{
    private readonly TextView txtTitle;
    private readonly View viewDesc;
    private readonly CardIcon imgIcon;
    private readonly ImageView sleeve;
    private int dispDeckID;

    public DeckListRow() : this(Inflate("deck/ui/DeckEdit_Common/UI_DE_10001000_DeckBanner"))
    {
    }

    public DeckListRow(SceneObject obj) : base(obj)
    {
        txtTitle = Need<TextView>("Text_DeckName");
        viewDesc = Need<View>("Atb").Need<View>("Content");
        imgIcon = Need<CardIcon>("Img_Icon");
        sleeve = Need<View>("Sleeve").Need<ImageView>("mtp");
    }

    public delegate void OnImageClick(int deckID);

    public void SetData(DeckData.Deck deck) => SetData(new DeckDispData(deck));

    public void SetData(DeckDispData summary)
    {
        // A summary without a deck is refused before anything on the banner changes; DeckListView
        // gives such entries a DeckListNewRow instead.
        var deck = summary.deck ?? throw new ArgumentException("A banner needs a deck.", nameof(summary));
        dispDeckID = deck.id;
        SetTitle(deck.name);
        SetRaceValue(summary.race, summary.racename);
        Need<View>("Status").SetVisible(summary.None > 0);
        // Has to follow SetRaceValue, which empties the grid; the cell then takes the place after
        // the last race.
        if (summary.None > 0)
        {
            var empty = new RaceNoneView();
            empty.SetData(summary.None);
            AddCount(empty);
        }

        SetChanceValue(summary.chance);
        var face = UserCardData.Get(deck.thumbnail);
        imgIcon.SetVisible(face is not null);
        Need<View>("IconSetNone").SetVisible(face is null);
        if (face is not null)
        {
            imgIcon.SetCard(face);
        }

        sleeve.SetImageSource($"card/sleeve/sleeve_{(SleeveData.Contains(deck.sleeve) ? deck.sleeve : ItemIds.ID_DEFAULT_SLEEVE)}");
    }

    public void SetTitle(string title) => txtTitle.SetText(title);

    public void SetRaceValue(int[] race, string[] name)
    {
        // Runs backwards so that a removal does not shift the children still to be visited. The
        // grid must end up empty, because AddCount derives each place from the number of children.
        for (var i = viewDesc.GetChildCount() - 1; i >= 0; i--)
        {
            var old = viewDesc.GetChildAt(i);
            viewDesc.RemoveView(old);
            old.Destroy();
        }

        // The index is the race code in both arrays; a race with no cards or no name gets no cell.
        foreach (var code in Enumerable.Range(0, race.Length).Where(code => race[code] != 0 && name[code].Length > 0))
        {
            var count = new RaceAtbView();
            count.SetData(code, race[code], name[code]);
            AddCount(count);
        }
    }

    /// <summary>
    /// Pads to three digits: 45 reads 045.
    /// </summary>
    public void SetChanceValue(int val) => Write("Text_ChanceValue", $"{val:D3}");

    [Vocabulary]
    public void SetIcon(string path) => imgIcon.SetImageSource("card/unit/" + path);

    /// <summary>Without a listener a tap on the face counts as one on the banner.</summary>
    public void SetOnImageClickListener(OnImageClick? callback)
    {
        var thumbnail = Need<View>("Thumbnail");
        thumbnail.SetEnabled(callback is not null);
        thumbnail.SetOnClickListener(_ => callback?.Invoke(dispDeckID));
    }

    public void ShowSettingIcon(bool mode) => Need<View>("Img_Settings").SetVisible(mode);

    /// <summary>The counts stand in three columns.</summary>
    private void AddCount(View count)
    {
        var (line, column) = Math.DivRem(viewDesc.GetChildCount(), 3);
        viewDesc.AddView(count);
        count.SetAnchor(column / 3f, (column + 1) / 3f, 1, 1);
        count.SetPosition(0, -(line + 0.5f) * count.GetHeight());
    }
}
