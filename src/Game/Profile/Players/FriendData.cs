using Quorvel.Game.Master;
using Quorvel.Game.Net;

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
        (this.cid, this.evo, this.chance, IsNew) = (cid, evo, chance, newArrival);
        card = new(cid, evo);
    }

    /// <summary>Reads the profile alone, as rankings have it: there is no card.</summary>
    public FriendData(JSONObject user) : base(user)
    {
    }

    /// <summary>The player has not seen this relation yet.</summary>
    public bool IsNew { get; }

    /// <summary>Reads the profile and the lent card.</summary>
    public static FriendData Create(JSONObject user) => new(
        new(user),
        user["card_id"].AsInt,
        user["evolution_count"].AsInt,
        user["chance"].AsInt,
        !user["new"].IsNothing() && user["new"].AsBool);

    public int GetCid() => cid;

    public int GetEvo() => evo;

    public int GetChance() => chance;

    public Card? GetCard() => card;
}
