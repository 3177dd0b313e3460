/*
 * Numbers battle kinds from 1, so an unset value, 0, matches none.
 */
namespace Quorvel.Shared;

public enum BattleKind
{
    Ranked = 1,
    Free = 2,
    Room = 3,
    Festival = 4,
    Tournament = 5,
    Cup = 6,
}
