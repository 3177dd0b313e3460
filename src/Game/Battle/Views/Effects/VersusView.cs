/*
 * Prepares and plays the intro of a battle between two sides, held as index 0 for the player and 1
 * for the opponent. The profiles and the first player are set while the view is still hidden; Show
 * then reveals it and plays the animation with its sound. Nothing here hides it again afterwards.
 * Derived views can fill the profiles directly, as they are shared with them.
 */
using Quorvel.Game.Framework;
using Quorvel.Game.Master;
using Quorvel.Game.Widgets;

namespace Quorvel.Game.Battle.Views;

/// <summary>Brings two opponents face to face before their battle and tells who begins.</summary>
public class VersusView : View
{
    private readonly ImageView[] judgeCards;

    public VersusView(SceneObject obj) : base(obj)
    {
        profile = [Need<ProfileView>("Info_Player"), Need<ProfileView>("Info_Enemy")];
        judgeCards = [Need<ImageView>("UI_VS_00002000_01"), Need<ImageView>("UI_VS_00002000_02")];
        // Stopped and hidden from the start, so that nothing is seen until Show.
        Stop();
        SetVisible(false);
    }

    /// <summary>The player's profile, then the opponent's.</summary>
    private protected ProfileView[] profile { get; }

    public void SetUser(int idx, string name, string title, int skin, int point, int attr)
    {
        profile[idx].SetName(name);
        profile[idx].SetTitle(title);
        profile[idx].SetSkin(skin);
        profile[idx].SetRank(point);
        profile[idx].SetAttr(attr);
    }

    public void SetFirstPlayer(int idx)
    {
        profile[idx].SetFirst(true);
        // 1 - idx is the other side, so idx must be 0 or 1: for 1, the opponent gets the first
        // card and the player the second.
        profile[1 - idx].SetFirst(false);
        judgeCards[idx].SetImageSource("battle/ui/VS/Textures/UI_VS_00002000_FirstJudge");
        judgeCards[1 - idx].SetImageSource("battle/ui/VS/Textures/UI_VS_00002100_SecondJudge");
    }

    /// <summary>Plays the intro, whose last picture stays until the caller moves on.</summary>
    public void Show(Action? callback)
    {
        SetVisible(true);
        Play("On", _ => callback?.Invoke());
        Sound.PlaySe(SeData.Get(SeData.ID.VS_START));
    }

    private protected sealed class ProfileView : View
    {
        private readonly AttributeIcons _icons;
        private readonly TextView txtName;
        private readonly TextView txtTitle;
        private readonly SkinFigure imgSkin;
        private readonly RankMiniIcon iconRank;
        private readonly ImageView imgFirst;

        public ProfileView(SceneObject obj) : base(obj)
        {
            _icons = new(this);
            txtName = Need<TextView>("UserName");
            txtTitle = Need<TextView>("2ndName");
            imgSkin = Need<SkinFigure>("Skin");
            iconRank = Need<RankMiniIcon>("RankLabel");
            imgFirst = Need<ImageView>("FirstAfter");
            // Title and rank appear only once they are set, so an opponent who is given just a
            // name and a figure shows neither empty.
            txtTitle.SetVisible(false);
            iconRank.SetVisible(false);
        }

        /// <summary>
        /// Hides the inherited SetName: on a ProfileView this changes the text shown, and only a
        /// call through the base type reaches the other one.
        /// </summary>
        public new void SetName(string name) => txtName.SetText(name);

        public void SetTitle(string title)
        {
            txtTitle.SetText(title);
            txtTitle.SetVisible(true);
        }

        public void SetSkin(int skin) => imgSkin.SetSkin(skin, SkinFigure.POSE_DUEL);

        public void SetMonster(int id) => imgSkin.SetMonster(id);

        public void SetRank(int point)
        {
            // The points go in before the icon is shown, so it does not appear with an earlier
            // rank.
            iconRank.point = point;
            iconRank.SetVisible(true);
        }

        public void SetAttr(int attr) => _icons.Show(attr);

        public void SetFirst(bool isFirst) => imgFirst.SetImageSource(
            isFirst ? "battle/ui/vs/Textures/UI_VS_00001500_Player_FirstPla" : "battle/ui/vs/Textures/UI_VS_00001610_Enemy_FirstDraw");
    }
}
