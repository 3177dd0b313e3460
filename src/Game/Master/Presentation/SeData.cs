using Quorvel.Game.Framework;

namespace Quorvel.Game.Master;

public static partial class SeData
{
    private const string Folder = "sound/se/";

    private static readonly Dictionary<int, Sound.SoundStream> list = [];

    /// <summary>Told after each load, for views that keep a sound of the table.</summary>
    public static event Action? Loaded;

    public static void Load(MasterData.onComplete? onComplete)
    {
        list.Clear();
        MasterFile.ReadKeyed("se.json", nameof(SeData), (id, row) => list[id] = new(row.Text("se"), Folder));
        ButtonView.SetDefaultClickSe(Top(ID.BUTTON_DEFAULT));
        ServeDialogs();
        Loaded?.Invoke();
        onComplete?.Invoke();
    }

    /// <summary>The sound of an effect. Buttons and dialogs have theirs before the table is there.</summary>
    public static Sound.SoundStream? Get(ID id) => list.TryGetValue((int)id, out var stream) ? stream : id switch
    {
        ID.BUTTON_DEFAULT => new(""),
        ID.BUTTON_OK => new("se_002", Folder),
        ID.BUTTON_CANCEL => new("se_003", Folder),
        ID.BUTTON_BACK => new("se_005", Folder),
        ID.DIALOG_OPEN => new("se_007", Folder),
        ID.DIALOG_CLOSE => new("se_008", Folder),
        _ => null,
    };

    /// <summary>Gives dialogs their sounds; the first of them open before the table is there.</summary>
    public static void ServeDialogs() => DialogController.Sounds = new(
        Top(ID.BUTTON_OK), Top(ID.BUTTON_CANCEL), Top(ID.BUTTON_BACK), Top(ID.DIALOG_OPEN), Top(ID.DIALOG_CLOSE));

    public static void Reset()
    {
        list.Clear();
        Loaded = null;
    }

    private static string? Top(ID id) => Get(id)?.GetTop();
}
