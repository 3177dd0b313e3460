using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Net;

namespace Quorvel.Game.Profile;

/// <summary>How cards grow, and turn into items. The server does the same to its own record of them.</summary>
public partial class UserCardData
{
    /// <summary>The player has the gold and the items for the next evolution.</summary>
    public bool OwnEvoItem() =>
        UserData.GetGold() >= GetNextEvolveNeedGold() && (GetNextEvolveNeedItems() ?? []).All(UserItemData.IsValid);

    public bool CanEvolveWithItem() => CanEvolve() && OwnEvoItem();

    /// <summary>Merges copies into their cards, which raises their chance values.</summary>
    public static void Synthesis(List<IDSList> items, Action callback, ApiRequest.OnError? onError) =>
        ApiRequest.Post(
            ApiPath.CardSynthesize,
            new JSONClass { ["ids"] = ToJSON(items) },
            _ =>
            {
                if (items.ConvertAll(Merge).Contains(true))
                {
                    Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.CARD_CHANCEMAX));
                }

                UserData.ClearCache();
                callback();
            },
            onError);

    /// <summary>Turns copies into items.</summary>
    public static void Disenchant(List<IDSList> items, Action callback, ApiRequest.OnError? onError)
    {
        Sound.PlaySysVoice(SystemVoiceData.Get(SystemVoiceData.ID.CARD_FUSE));
        ApiRequest.Post(
            ApiPath.CardFuse,
            new JSONClass { ["force"] = false, ["ids"] = ToJSON(items) },
            _ =>
            {
                items.ForEach(Break);
                UserData.ClearCache();
                callback();
            },
            onError);
    }

    /// <summary>Raises a card's evolution level.</summary>
    public static void Evolve(int id, Action callback, ApiRequest.OnError? onError) =>
        ApiRequest.Post(
            ApiPath.CardEvolve,
            new JSONClass { ["id"] = id },
            _ =>
            {
                var card = Get(id)!;
                foreach (var item in card.GetNextEvolveNeedItems() ?? [])
                {
                    UserItemData.Remove(item);
                }

                card.evoLv++;
                card.isSynthesis = true;
                UserData.ClearCache();
                callback();
            },
            onError);

    /// <summary>True when the card has reached its greatest chance value.</summary>
    private static bool Merge(IDSList item)
    {
        var card = Get(item.id)!;
        UserData.AddGold(-card.GetSynthesizeGold() * item.count);
        card.count -= item.count;
        card.lv += item.count * item.step;
        card.isSynthesis = true;
        return card.isChanceMax;
    }

    private static void Break(IDSList item)
    {
        foreach (var yield in Get(item.id)!.GetDisenchantItems())
        {
            UserItemData.Add(new(yield.GetId(), yield.count * item.count));
        }

        Remove(item.id, item.count);
    }

    private static JSONArray ToJSON(List<IDSList> items) => items.ToJSON(static item => new JSONClass
    {
        ["id"] = item.id,
        ["count"] = item.count,
    });

    /// <summary>Copies of a card to be used up, with the chance value that each one brings.</summary>
    public readonly record struct IDSList(int id, int count, int step);
}
