/*
 * Writes the turn count into a text view, in the invariant culture so that the player's locale has
 * no say in the text.
 */
using System.Globalization;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Battle.Play;

/// <summary>A plain display of the turn's number.</summary>
[Vocabulary]
public sealed class BattleHeader : View
{
    private readonly TextView txtTurn;

    public BattleHeader(SceneObject obj) : base(obj) => txtTurn = Need<TextView>("TxtTurn");

    public BattleHeader(string path) : this(Inflate(path))
    {
    }

    public void SetTurnCount(int count) => txtTurn.SetText(count.ToString(CultureInfo.InvariantCulture));
}
