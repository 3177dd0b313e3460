/*
 * Builds HTML table rows for a booster's odds and puts them into a page's placeholders. Fill
 * writes a row for each featured card and a summary row for each rarity, both from the highest
 * rarity down, with the chances taken from booster.ChanceOf.
 */
using System.Net;
using System.Text;
using Quorvel.Server.Master;

namespace Quorvel.Server.Content;

/// <summary>Writes what a booster holds into its page, out of the very weights by which cards are drawn.</summary>
public static class OddsPage
{
    /// <summary>Fills the page's "{name}", "{featured}" and "{rarities}".</summary>
    public static string Fill(string page, Booster booster)
    {
        var (featured, rarities) = (new StringBuilder(), new StringBuilder());
        foreach (var card in booster.Cards.Where(card => card.IsFeatured).OrderByDescending(RarityOf))
        {
            featured.Append($"<tr><td>{Escape(card.Card.Name)}</td><td>{Rarity.NameOf(RarityOf(card))}</td>{Number(Percent(booster.ChanceOf([card])))}</tr>\n");
        }

        foreach (var group in booster.Cards.GroupBy(RarityOf).OrderByDescending(group => group.Key))
        {
            var others = group.Where(card => !card.IsFeatured).ToList();
            // The last column averages over the cards that are not featured: a chance of 0.06
            // shared by 4 cards shows as 1.500％. A rarity with featured cards alone gets a dash,
            // as there is nothing to divide by.
            var each = others.Count > 0 ? Percent(booster.ChanceOf(others) / others.Count) : "－";
            rarities.Append(
                $"<tr><td>{Rarity.NameOf(group.Key)}</td>{Number($"{group.Count()}種")}{Number(Percent(booster.ChanceOf(group)))}{Number(each)}</tr>\n");
        }

        return page.Replace("{name}", Escape(booster.Name)).Replace("{featured}", $"{featured}").Replace("{rarities}", $"{rarities}");
    }

    /// <summary>
    /// Rarity is read at evolution 0, whatever the later evolutions have.
    /// </summary>
    private static int RarityOf(BoosterCard card) => card.Card.At(0).Rarity;

    private static string Number(string text) => $"<td style=\"text-align: right\">{text}</td>";

    private static string Percent(double chance) => FormattableString.Invariant($"{chance * 100:0.000}％");

    private static string Escape(string text) => WebUtility.HtmlEncode(text);
}
