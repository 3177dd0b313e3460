using Quorvel.Game.Framework;

namespace Quorvel.Game.Home;

/// <summary>What a player should know before taking over the data of a linked account.</summary>
public sealed class AccountConnectionAnnotation() : CommonDialog("title/UI_Ttl_00011000_AccountConnectionAnnotation");
