using Quorvel.Game.Framework;

namespace Quorvel.Game.Menu;

/// <summary>Tells that a password now guards purchases.</summary>
[Vocabulary]
public sealed class SettingSafetyOnBoard() : CommonDialog("menu/ui/UI_Menu_00010000_Active_Checked");
