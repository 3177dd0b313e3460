/*
 * Maps voice ids to sound streams from system_voice.json, with a built-in title call for use while
 * the table is empty.
 */
using Quorvel.Game.Framework;

namespace Quorvel.Game.Master;

public static partial class SystemVoiceData
{
    internal const string Folder = "sound/systemvoice/";

    private static readonly Dictionary<int, Sound.SoundStream> list = [];

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        // Once a row is in, Get no longer uses the built-in title call, even if the table lacks a
        // TITLE row.
        MasterFile.ReadKeyed("system_voice.json", nameof(SystemVoiceData), (id, row) => list[id] = new(row.Text("voice"), Folder));
        onComplete?.Invoke();
    }

    /// <summary>The announcer's line; the title call has one before the table is there.</summary>
    public static Sound.SoundStream? Get(ID id) => id == ID.TITLE && list.Count == 0
        ? new("[voice01,voice02,voice03,voice04]", Folder)
        : list.GetValueOrDefault((int)id);
}
