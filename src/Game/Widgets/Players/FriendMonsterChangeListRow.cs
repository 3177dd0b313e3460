using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>The card that the own player lends, with a button to choose another.</summary>
public sealed class FriendMonsterChangeListRow(SceneObject obj) : FriendMonsterHelperListRow(obj)
{
    public FriendMonsterChangeListRow() : this(Inflate("community/ui/UI_Cmm_20005000_BannerPanel_Helper_Change"))
    {
    }

    public void SetOnChangeClickListener(OnClick? callback) => Need<ButtonView>("Btn_ChangeHelper").SetOnClickListener(callback);
}
