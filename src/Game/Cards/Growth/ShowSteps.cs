namespace Quorvel.Game.Cards;

/// <summary>
/// The steps of a show, each of which ends by itself or is cut short by a tap. A step is handed what it calls at its end;
/// once the show has gone on, that call does nothing, so that late landings start no step twice.
/// </summary>
internal sealed class ShowSteps(params Action<ShowSteps.Step>[] steps)
{
    private int _begun;
    private bool isStop;

    /// <summary>Begins the next step; true when there is none left, and then only once.</summary>
    public bool Exec()
    {
        if (isStop)
        {
            return false;
        }

        if (_begun == steps.Length)
        {
            Stop();
            return true;
        }

        steps[_begun++](new(this, _begun));
        return false;
    }

    public void Stop() => isStop = true;

    public sealed class Step(ShowSteps show, int number)
    {
        public bool IsCurrent => !show.isStop && show._begun == number;

        public void End()
        {
            if (IsCurrent)
            {
                show.Exec();
            }
        }
    }
}
