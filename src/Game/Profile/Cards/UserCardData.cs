using Quorvel.Game.Master;

namespace Quorvel.Game.Profile;

/// <summary>All copies that the player has of one card; they grow together. The decks hold these very records.</summary>
public partial class UserCardData : Card
{
    /// <summary>When the last copy came, in Unix seconds.</summary>
    public long getTime;

    /// <summary>The player has not looked at the card yet.</summary>
    public bool isNew;

    /// <summary>Not to be disenchanted.</summary>
    public bool isLock;
    public int buddyPoint;

    /// <summary>The card has just grown: its tile shows it once.</summary>
    public bool isSynthesis;

    public UserCardData(int id, int count, int lv, int evoLv, long getTime, bool isNew, bool isLock, int buddyPoint)
        : base(id, count, lv, evoLv)
    {
        this.getTime = getTime;
        this.isNew = isNew;
        this.isLock = isLock;
        this.buddyPoint = buddyPoint;
    }

    public UserCardData(UserCardData card) : base(card)
    {
        getTime = card.getTime;
        isNew = card.isNew;
        isLock = card.isLock;
        buddyPoint = card.buddyPoint;
    }

    /// <summary>A card that the player has just got.</summary>
    public UserCardData(Card card) : base(card) => (getTime, isNew) = (UnixTime.Now(), true);

    /// <summary>The player has another card for the same place in a deck.</summary>
    public bool CanReplace() => cards.Exists(
        other => other.GetId() != GetId() && (other.GetNumber(), other.GetSuit()) == (GetNumber(), GetSuit()));

    /// <summary>The player has seen the card; <see cref="FlushTouch"/> tells the server.</summary>
    public void Touch()
    {
        if (isNew && !touchIds.Contains(GetId()))
        {
            touchIds.Add(GetId());
        }
    }

    [Vocabulary]
    public void dropNew() => isNew = false;

    /// <summary>Locks or unlocks the card; <see cref="FlushLock"/> tells the server.</summary>
    public void Lock(bool mode)
    {
        if (mode == isLock)
        {
            return;
        }

        isLock = mode;
        lockIds.Remove(new(GetId(), !mode));
        lockIds.Add(new(GetId(), mode));
    }
}
