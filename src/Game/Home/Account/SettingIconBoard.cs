/*
 * Lists the owned avatars in a grid and sends the tapped one to UserData. Show loads the user
 * data, then the items, and only then fills the list. SkinListView supplies the cells and marks
 * the avatar that is worn now.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Profile;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Home;

/// <summary>The avatars that the player owns; a tap puts one on.</summary>
public sealed class SettingIconBoard : CommonDialog
{
    private readonly SkinListView listView;

    public SettingIconBoard() : base("profile/ui/UI_Prof_00002000_SkinSelect")
    {
        listView = Need<SkinListView>("Scroll View");
        // The board closes from the callback of SetUserSkin, not on the tap, so the opener's close
        // listener reads the avatar after the change.
        listView.SetOnItemClickListener((_, _, position) => UserData.SetUserSkin(listView.GetItem(position).id, WhileOpen(Close)));
    }

    /// <summary>Only a note for the opener: the board itself never leads to the profile.</summary>
    [Vocabulary]
    public bool modeShowProfile { get; private set; } = true;

    [Vocabulary]
    public void ShowProfileBoard(bool mode) => modeShowProfile = mode;

    public override void Show()
    {
        base.Show();
        // The loads are nested because each cell compares its avatar with the user data. Owned ids
        // without a SkinData entry give null and are dropped by OfType.
        UserData.Load(() => UserItemData.Load(WhileOpen(
            () => listView.SetList([.. UserItemData.GetSkins().Select(static skin => SkinData.Get(skin.GetId())).OfType<SkinData>()]))));
    }

    private sealed class SkinListView : GridListView<SkinData>
    {
        public SkinListView(SceneObject obj) : base(obj) => SetColumnNum(3);

        public override View GetView(int position, View? convertView, ViewGroup parent)
        {
            // A cell that is handed back is used again, so SetData must write every part of it,
            // including hiding the worn mark.
            var view = convertView as SkinView ?? new SkinView();
            view.SetData(GetItem(position));
            return view;
        }

        private sealed class SkinView() : View("profile/ui/UI_Prof_00002100_SkinFrame")
        {
            public void SetData(SkinData skin)
            {
                Need<SkinIcon>("Img_Icon").SetSkin(skin, SkinData.EMOTION_NORMAL);
                Write("TxtName", new Item(skin.id, 1).GetName());
                Need<View>("Worn").SetVisible(skin.id == UserData.GetSkin());
            }
        }
    }
}
