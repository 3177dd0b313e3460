using Quorvel.Game.Framework;

namespace Quorvel.Game.Menu;

/// <summary>Tells that no password guards purchases any more.</summary>
[Vocabulary]
public sealed class SettingSafetyOffBoard() : CommonDialog("menu/ui/UI_Menu_00012000_Disable_Checked");
