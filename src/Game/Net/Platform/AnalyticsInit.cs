using Quorvel.Engine.Platform;
using Quorvel.Game.Framework;

namespace Quorvel.Game.Net;

/// <summary>Notes the start of the game for the analytics.</summary>
public sealed class AnalyticsInit : Module
{
    protected override void OnStart()
    {
        base.OnStart();
        PlatformServices.Analytics.Track("start", ("version", App.Version));
    }
}
