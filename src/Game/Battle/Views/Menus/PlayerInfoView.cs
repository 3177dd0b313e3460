/*
 * Fills one panel from a player: skin, names and marks for a human side, monster picture and names
 * for a monster. The stack figures come separately through SetDeckInfo, as they change during a
 * battle while the rest is set once per call.
 */
using Quorvel.Game.Battle.Rules;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>Who a player is and what is left in their stack.</summary>
public sealed class PlayerInfoView : View
{
    private readonly SkinIcon skin;
    private readonly AttributeIcons _icons;
    private readonly TextView txtName;
    private readonly TextView txtTitle;
    private readonly TextView txtStack;
    private readonly TextView txtSeven;
    private readonly TextView txtJoker;

    public PlayerInfoView(SceneObject obj) : base(obj)
    {
        skin = Need<SkinIcon>("ImgSkin");
        _icons = new(this);
        txtName = Need<TextView>("TxtName");
        txtTitle = Need<TextView>("Txt2ndName");
        txtStack = Need<TextView>("TxtStack");
        txtSeven = Need<TextView>("TxtSeven");
        txtJoker = Need<TextView>("TxtJoker");
    }

    public void SetPlayerInfo(BattleManager.Player player)
    {
        skin.SetSkin(player.GetSkin(), SkinData.EMOTION_NORMAL);
        _icons.Show(player.GetAttr());
        ShowNames(player);
    }

    public void SetMonsterInfo(BattleManager.Player player)
    {
        // The marks are not touched here; they stay hidden from construction unless SetPlayerInfo
        // has shown them.
        skin.SetMonster(player.GetUid());
        ShowNames(player);
    }

    /// <summary>A side without a stack shows dashes.</summary>
    public void SetDeckInfo(int stack, int seven, int joker)
    {
        txtStack.SetText(Figure(stack));
        txtSeven.SetText(Figure(seven));
        txtJoker.SetText(Figure(joker));

        // The stack alone decides for all three figures: a stack of 0 gives three dashes, while a
        // stack of 20 without a Joker gives "20" and "0".
        string Figure(int count) => stack < 1 ? "-" : $"{count}";
    }

    private void ShowNames(BattleManager.Player player)
    {
        txtName.SetText(player.GetName());
        txtTitle.SetText(player.GetTitle());
    }
}
