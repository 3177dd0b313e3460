using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Game.Battle.Views;

/// <summary>The band with a portrait and a name that crosses the screen when a skill fires.</summary>
public sealed class SkillCutinView : PassingView
{
    /// <summary>The height of the window through which the portrait is seen.</summary>
    public const int CUTIN_HEIGHT = 679;

    private readonly ImageView image;
    private readonly TextView txtSkillName;

    public SkillCutinView(SceneObject obj) : base(obj) => (image, txtSkillName) = (Need<ImageView>("card"), Need<TextView>("Txt"));

    /// <summary>Brings the face to the window's middle, as far as the portrait still covers the window.</summary>
    public void SetImageSource(string path)
    {
        image.SetImageSource(path);
        var y = 0f;
        if (TrimmingData.Get(Path.GetFileName(path)) is { } trimming)
        {
            var (height, scale) = (image.GetHeight(), image.GetScale().Y);
            var slack = ((height * scale) - CUTIN_HEIGHT) / 2;
            y = Math.Min(Math.Max((trimming.iconCenter.Y - (height / 2)) * scale, -slack), slack);
        }

        image.SetPosition(0, y);
    }

    public void SetSkillName(string name) => txtSkillName.SetText(name);

    public void Play(bool isSelf, OnAnimationComplete? callback) => Announce(isSelf ? "Player" : "Enemy", callback);

    public void PlayBoss(OnAnimationComplete? callback) => Announce("CountDownAction", callback);

    private void Announce(string stateName, OnAnimationComplete? callback)
    {
        Pass(stateName, callback);
        Sound.PlaySe(SeData.Get(SeData.ID.BATTLE_SKILL_CUTIN));
    }
}
