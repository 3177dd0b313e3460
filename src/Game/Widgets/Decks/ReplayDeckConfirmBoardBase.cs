using Quorvel.Game.Framework;

namespace Quorvel.Game.Widgets;

/// <summary>Base of the boards around the copying of a deck.</summary>
public abstract class ReplayDeckConfirmBoardBase(string path) : CommonDialog(path)
{
    public void SetText(string ttl) => SetTitle(ttl);
}
