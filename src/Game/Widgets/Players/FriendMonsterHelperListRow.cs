using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Widgets;

/// <summary>The banner of a card that a player lends: its face, name, chance and skill.</summary>
public class FriendMonsterHelperListRow : View
{
    private readonly View imgSkin;
    private readonly SynthesisItem imgIcon = new();
    private FriendData? dataFriend;

    public FriendMonsterHelperListRow() : this("community/ui/UI_Cmm_20003000_BannerPanel_Helper")
    {
    }

    public FriendMonsterHelperListRow(string path) : this(Inflate(path))
    {
    }

    public FriendMonsterHelperListRow(SceneObject obj) : base(obj)
    {
        imgSkin = Need<View>("mtp_Card");
        SetImage(imgIcon);
        // Taps belong to the slot around the tile.
        imgIcon.SetEnabled(false);
    }

    public FriendData GetData() => dataFriend ?? throw new InvalidOperationException($"{this} shows no player yet.");

    /// <summary>The panel behind the card can be a button of its own.</summary>
    public override void SetEnabled(bool enabled)
    {
        base.SetEnabled(enabled);
        FindView("Img_Panel")?.SetEnabled(enabled);
    }

    public virtual void SetData(FriendData rep, bool showNew)
    {
        dataFriend = rep;
        SetCard(CardData.Contains(rep.GetCid()) ? new UserCardData(new Card(rep.GetCid(), rep.GetEvo()) { lv = rep.GetChance() }) : null);
        SetPossession(UserCardData.Get(rep.GetCid())?.count ?? 0);
        SetLoginTime(rep.GetLogin());
        Need<View>("Img_New").SetVisible(showNew && rep.IsNew);
        SetFriendIcon(FriendDataList.IsFriend(rep.GetUid()));
        SetCertifiedIcon(rep.IsCertified);
    }

    /// <summary>Shows a card with its name, chance and skill; null leaves the banner empty.</summary>
    public void SetCard(UserCardData? card)
    {
        SetMonster(card?.GetName() ?? "設定なし");
        SetChance(card?.GetLuck() ?? 0, card?.isChanceMax ?? false);
        SetSkill(card);
        imgIcon.SetVisible(card is not null);
        Need<View>("Img_NoCard").SetVisible(card is null);
        if (card is not null)
        {
            SetImage(card);
            ShowHeader(false);
        }
    }

    public void SetMonster(string name) => Write("Text_CardName", name);

    public void SetImage(UserCardData cd)
    {
        cd.isNew = false;
        imgIcon.SetData(cd);
    }

    public void SetImage(View imgSource) => imgSkin.AddView(imgSource);

    public void ShowHeader(bool mode) => imgIcon.ShowHeader(mode);

    /// <summary>Says whether the own player has the card.</summary>
    public void SetPossession(int pos) => SetPossessionText(pos != 0);

    public void SetPossessionText(bool mode)
    {
        Need<View>("Text_Owned").SetVisible(mode);
        Need<View>("Text_NotOwned").SetVisible(!mode);
    }

    /// <summary>Says how many copies there are.</summary>
    public void SetPossession(string pos) => Write("Text_SheetsValue", pos);

    public void SetChance(int c, bool max)
    {
        WriteOrHide("Text_ChanceValue", max ? null : $"{c}");
        WriteOrHide("Text_ChanceMaxValue", max ? $"{c}" : null);
    }

    public void SetChanceMax(int c) => SetChance(c, max: true);

    [Vocabulary]
    public void SetChance(string c) => Write("Text_ChanceValue", c);

    public void SetChanceMax(string c) => Write("Text_ChanceMaxValue", c);

    public void SetLoginTime(int ltime) => SetLoginTime(LoginAge.Of(ltime));

    public void SetLoginTime(string ltime) => FindView<TextView>("Text_LoginTimeValue")?.SetText(ltime);

    public void SetFriendIcon(bool mode) => FindView("Icon_Friend")?.SetVisible(mode);

    public void SetCertifiedIcon(bool mode) => FindView("Icon_Official")?.SetVisible(mode);

    public void SetSkill(Card? card)
    {
        var description = card?.IsSpell() == true ? card.GetSpell()?.GetDesc() : card?.GetSkill()?.GetDesc();
        var hasSkill = !string.IsNullOrEmpty(description);
        var gainsSkill = card is { evoLv: 0 } && card.GetStatus(1).skill is not null;
        WriteOrHide("Text_Ability", hasSkill ? description!.TrimEnd() : null);
        WriteOrHide("Text_State", hasSkill ? null : gainsSkill ? "スキル未取得" : "スキル無し");
    }

    public void ShowAfter(bool show) => Need<View>("Label_After").SetVisible(show);

    public void ShowChangeLabel(bool mode)
    {
        Need<View>("Label_Before").SetVisible(mode);
        ShowAfter(mode);
    }

    /// <summary>Lets a long press on the card open its details.</summary>
    public void SetShowDetail(FriendData frn) => imgSkin.SetOnLongClickListener(_ =>
    {
        if (CardData.Contains(frn.GetCid()))
        {
            CardDetailBoard.ShowDetail(new Card(frn.GetCid(), frn.GetEvo()));
        }
    });

    public void SetOnImageClickListener(OnClick? callback) => imgSkin.SetOnClickListener(callback);

    /// <summary>Shows a text, or hides its place when there is none.</summary>
    protected void WriteOrHide(string name, string? text)
    {
        var view = Need<TextView>(name);
        view.SetVisible(text is not null);
        view.SetText(text ?? "");
    }
}
