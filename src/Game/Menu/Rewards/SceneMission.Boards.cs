using System.Numerics;
using Quorvel.Engine.Drawing;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Menu;

public sealed partial class SceneMission
{
    /// <summary>Tells how a mission can be achieved, and leads there.</summary>
    public sealed class MissionDetailBoard() : CommonDialog("mission/ui/UI_Mi_30002000_Mission")
    {
        public void Show(MissionData mission, Action? challenge)
        {
            // A mission without a tip explains itself.
            var tip = TipsData.Get(mission.tips);
            SetIcon(tip.icon);
            Write("TxtMessage_TagetTitle", tip.title.Length > 0 ? tip.title : mission.desc);
            SetMessage(tip.contents.Length > 0 ? tip.contents : "条件を達成すると、報酬を受け取れます。");
            SetOnPositiveClickListener(challenge);
            EnablePositiveButton(challenge is not null);
            Show();
        }

        public void EnablePositiveButton(bool mode) => btnPositive?.SetEnabled(mode);

        /// <summary>Without a picture the words move up into its place.</summary>
        private void SetIcon(string path)
        {
            if (path.Length > 0 && AssetManager.Load<Sprite>("tips/" + path) is not null)
            {
                Need<ImageView>("Img_Tips").SetImageSource("tips/" + path);
                return;
            }

            var (disc, title, message) = (Need<View>("Disc"), Need<View>("TxtMessage_TagetTitle"), Need<View>("TxtMessage"));
            disc.SetActive(false);
            title.SetPosY(title.GetPosY() + disc.GetHeight());
            message.SetPosY(message.GetPosY() + (disc.GetHeight() / 2));
            message.GetTransform().SizeDelta += new Vector2(0, disc.GetHeight());
        }
    }

    /// <summary>A panel of the screen with room for a longer description. It is hidden until it is asked for.</summary>
    public sealed class DetailView : View
    {
        public DetailView(SceneObject obj) : base(obj)
        {
            Need<ButtonView>("BtnClose").SetOnClickListener(_ => SetVisible(false));
            SetVisible(false);
        }

        public void SetDescription(string text) => Write("TxtDescription", text);

        public void Show() => SetVisible(true);
    }
}
