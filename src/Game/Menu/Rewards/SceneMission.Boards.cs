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
            Need<TextView>("TxtMessage_TagetTitle").SetText(tip.title.Length > 0 ? tip.title : mission.desc);
            SetMessage(tip.contents.Length > 0 ? tip.contents : "条件を達成すると、報酬を受け取れます。");
            if (tip.icon.Length > 0 && AssetManager.Load<Sprite>("tips/" + tip.icon) is not null)
            {
                Need<ImageView>("Img_Tips").SetImageSource("tips/" + tip.icon);
            }

            SetOnPositiveClickListener(challenge);
            btnPositive?.SetEnabled(challenge is not null);
            Show();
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

        public void SetDescription(string text) => Need<TextView>("TxtDescription").SetText(text);

        public void Show() => SetVisible(true);
    }
}
