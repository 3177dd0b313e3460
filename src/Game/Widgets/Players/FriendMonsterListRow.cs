using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>A lent card with the name, rank and last sign-in of its owner.</summary>
public class FriendMonsterListRow(SceneObject obj) : FriendMonsterHelperListRow(obj)
{
    private static readonly string[] Evolutions = ["未覚醒", "覚醒１", "覚醒２"];

    public FriendMonsterListRow() : this("community/ui/UI_Cmm_20004000_BannerPanel_Helper_UserState")
    {
    }

    public FriendMonsterListRow(string path) : this(Inflate(path))
    {
    }

    public override void SetData(FriendData rep, bool showNew)
    {
        base.SetData(rep, showNew);
        SetUserName(rep.GetName());
        Need<RankMiniIcon>("mtp_RankIcon").point = rep.GetRankPoint();
    }

    public void SetUserName(string name) => Write("Text_UserName", name);

    /// <summary>Tells what counts in a borrowed card, its race and evolution, in place of its chance and who owns it.</summary>
    public void SetRentalData(FriendData rep, bool showNew)
    {
        SetData(rep, showNew);
        foreach (var hidden in (string[])["Text_Owned", "Text_NotOwned", "Text_ChanceValue", "Text_ChanceMaxValue"])
        {
            Need<View>(hidden).SetVisible(false);
        }

        var race = Need<DeckListRow.RaceAtbView>("Race");
        race.SetVisible(rep.GetCard() is not null);
        if (rep.GetCard() is { } card)
        {
            race.SetData(card.GetRace(), card.GetRaceString());
        }

        WriteOrHide("Text_Chance", Evolutions.ElementAtOrDefault(rep.GetEvo()));
    }
}
