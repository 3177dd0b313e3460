using Quorvel.Game.Master;

namespace Quorvel.Game.Profile;

/// <summary>Another player with the card that they lend.</summary>
public class FriendData : PersonalData
{
    private readonly int cid;
    private readonly int evo;
    private readonly int chance;
    private readonly Card? card;

    public FriendData(PersonalData profile, int cid, int evo, int chance, bool newArrival) : base(profile)
    {
        this.cid = cid;
        this.evo = evo;
        this.chance = chance;
        IsNew = newArrival;
        card = new(cid, evo);
    }

    public FriendData(
        int id, string name, int level, int[] title, int cid, int evo, int chance, int skin, int win, int lose, int cwin, int cwinmax,
        int login, int follow, bool newArrival, int point, bool friend, bool certified)
        : this(new(id, name, level, title, skin, win, lose, cwin, cwinmax, login, follow, point, friend, certified), cid, evo, chance, newArrival)
    {
    }

    public FriendData(FriendData other) : this(other, other.cid, other.evo, other.chance, other.IsNew)
    {
    }

    /// <summary>Reads the profile alone, as rankings have it: there is no card.</summary>
    public FriendData(JSONObject user) : base(user)
    {
    }

    /// <summary>The player has not seen this relation yet.</summary>
    public bool IsNew { get; }

    public static FriendData WithoutCard(PersonalData profile) => new(profile, cid: 0, evo: 0, chance: 0, newArrival: false);

    public static int SortChanceDesc(FriendData a, FriendData b) => Descending(a, b, a.chance, b.chance);

    public static int SortAttackDesc(FriendData a, FriendData b) => Descending(a, b, a.card?.GetAtk() ?? 0, b.card?.GetAtk() ?? 0);

    public static int SortDeffenceDesc(FriendData a, FriendData b) => Descending(a, b, a.card?.GetDef() ?? 0, b.card?.GetDef() ?? 0);

    public int GetCid() => cid;

    public int GetEvo() => evo;

    public int GetChance() => chance;

    public Card? GetCard() => card;

    public bool GetNewArrival() => IsNew;

    /// <summary>Notes that the player has seen this relation; <see cref="FriendDataList.FlushTouch"/> tells the server.</summary>
    public void Touch()
    {
        if (IsNew)
        {
            FriendDataList.NoteSeen(GetUid());
        }
    }
}
