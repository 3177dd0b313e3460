using Quorvel.Server.Accounts;
using Quorvel.Server.Battles;

namespace Quorvel.Server.Friends;

/// <summary>The card that somebody lends to others.</summary>
public sealed record LentCard(int Id, int Evolution, int Chance);

/// <summary>What everybody may know of a player.</summary>
public sealed record Profile(
    int Id, string Name, int Level, int[] Titles, int Skin, LentCard Lent, BattleRecord Ranked,
    long LastSignIn, int Followers, bool IsCertified)
{
    public static Profile Of(IPlayerScope scope) => Of(scope.Player, scope.Level().Number);

    public static Profile Of(Player player, int level)
    {
        var lent = player.FindCard(player.LentCard);
        return new Profile(
            player.Id, player.Name, level, player.Titles, player.Skin,
            new LentCard(player.LentCard, lent?.Evolution ?? 0, lent?.Chance ?? 0),
            player.Ranked, Math.Max(player.LastSignIn, player.LastSeen), player.Followers.Count, IsCertified: false);
    }

    /// <summary>The record as clients read it; two of its marks say how the player stands to the one who asks.</summary>
    public object ShowTo(Player viewer) => new
    {
        id = Id,
        name = Name,
        level = Level,
        title = Titles,
        card_id = Lent.Id,
        evolution_count = Lent.Evolution,
        chance = Lent.Chance,
        skin_id = Skin,
        win = Ranked.Win,
        lose = Ranked.Lose,
        consecutive_win = Ranked.Streak,
        consecutive_win_max = Ranked.BestStreak,
        login = LastSignIn,
        numfollowed = Followers,
        @new = viewer.Relations.GetValueOrDefault(Id)?.IsNew ?? false,
        point = Ranked.Point,
        friend = viewer.IsFriend(Id),
        certified = IsCertified,
    };
}
