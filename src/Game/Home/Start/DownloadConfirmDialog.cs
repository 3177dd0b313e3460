using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>Asks on the first run whether the game's data may be downloaded.</summary>
public sealed class DownloadConfirmDialog() : AlertDialog("default/default_Loading/UI_DL_00011000_DownloadCheck");
