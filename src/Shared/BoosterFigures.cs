/*
 * Fixes a booster pack at five cards for code that shares this constant.
 */
namespace Quorvel.Shared;

public static class BoosterFigures
{
    public const int CardsPerPack = 5;
}
