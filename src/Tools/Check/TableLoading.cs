/*
 * Loads the tables through the client's own loaders and turns each complaint into a finding,
 * whether it comes by callback or through the log.
 */
using Quorvel.Engine;
using Quorvel.Game.Framework;
using Quorvel.Game.Master;

namespace Quorvel.Tools.Check;

/// <summary>The client itself loads every table without a complaint.</summary>
internal sealed class TableLoading : ICheck
{
    public IEnumerable<Finding> Run(ContentFolder content)
    {
        List<Finding> findings = [];
        void Add(string message) => findings.Add(new("master", 0, message));
        void Listen(LogRecord record) => Add(record.Message);

        var before = AssetManager.MasterFolder;
        AssetManager.MasterFolder = content.PathOf("master");
        GameLog.Written += Listen;
        // The folder and the log event are static, so both are put back even when loading throws;
        // otherwise later checks would inherit them.
        try
        {
            MasterData.Load(static () => { }, Add);
            TitleSchedule.Load(null);
        }
        finally
        {
            GameLog.Written -= Listen;
            AssetManager.MasterFolder = before;
        }

        return findings;
    }
}
