using Quorvel.Game.Framework;
using Quorvel.Game.Profile;

namespace Quorvel.Game.Menu;

/// <summary>Base of boards that edit a copy of the player's options, which only the positive button stores.</summary>
[Vocabulary]
public abstract class SettingBoardBase(string path) : CommonDialog(path)
{
    protected UserOptionData.Options options;

    public override void Show() => UserOptionData.Load(() => Show(UserOptionData.GetOptions()));

    public virtual void Show(UserOptionData.Options options)
    {
        this.options = options;
        base.Show();
    }

    /// <summary>The action runs once the options are saved.</summary>
    public override void SetOnPositiveClickListener(Action? onClick) => base.SetOnPositiveClickListener(() =>
    {
        if (Accept())
        {
            UserOptionData.SetOptions(options);
            UserOptionData.Save(() => onClick?.Invoke());
        }
    });

    /// <summary>Takes what the player has entered into the copy; false when it must not be stored.</summary>
    protected virtual bool Accept() => true;
}
