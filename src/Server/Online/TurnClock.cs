namespace Quorvel.Server.Online;

/// <summary>
/// Follows the turns of a battle just far enough to know who is due to move, and by when. A record out of turn, which
/// clients skip, neither buys its sender time nor starts the rival's clock.
/// </summary>
public sealed class TurnClock(int firstSide)
{
    /// <summary>Clients end their turns by themselves; a slow line gets half a minute more.</summary>
    private static readonly TimeSpan ToEndTurn = TimeSpan.FromSeconds(BattleFigures.TurnSeconds + 31);
    private static readonly TimeSpan ToStartTurn = TimeSpan.FromSeconds(90);
    private static readonly TimeSpan AfterReturn = TimeSpan.FromSeconds(30);

    private readonly Due?[] _due = new Due?[2];
    private readonly bool[] _isInPreTurn = [true, true];
    private int _current = firstSide;
    private bool _isInTurn;

    private readonly record struct Due(DateTimeOffset Time, bool WasExtended = false);

    public void Note(int side, string act, DateTimeOffset now)
    {
        if (_isInPreTurn[side])
        {
            NoteInPreTurn(side, act, now);
        }
        else if (side != _current || _isInPreTurn[1 - side])
        {
            return;
        }
        else if (act == BattleAct.StartTurn && !_isInTurn)
        {
            (_isInTurn, _due[side]) = (true, new Due(now + ToEndTurn));
        }
        else if (act == BattleAct.EndTurn && _isInTurn)
        {
            _isInTurn = false;
            _due[side] = null;
            _current = 1 - side;
            _due[_current] = new Due(now + ToStartTurn);
        }
    }

    /// <summary>Who comes back gets a moment to rebuild the battle and move; only once a move where somebody waits for it.</summary>
    public void NoteReturn(int side, DateTimeOffset now, bool keepsRivalWaiting)
    {
        if (_due[side] is { WasExtended: false } due && due.Time < now + AfterReturn)
        {
            _due[side] = new Due(now + AfterReturn, keepsRivalWaiting);
        }
    }

    /// <summary>A side that is away has its time to come back first.</summary>
    public bool IsOverdue(int side, DateTimeOffset now, bool isConnected) =>
        _due[side] is { } due && now >= due.Time && (isConnected || due.WasExtended);

    private void NoteInPreTurn(int side, string act, DateTimeOffset now)
    {
        if (act != BattleAct.EndPreTurn)
        {
            _due[side] ??= new Due(now + ToEndTurn);
            return;
        }

        (_isInPreTurn[side], _due[side]) = (false, null);
        if (!_isInPreTurn[1 - side])
        {
            _due[_current] = new Due(now + ToStartTurn);
        }
    }
}
