using Quorvel.Game.Framework;

namespace Quorvel.Game.Profile;

public static partial class UserOptionData
{
    private static string _lastVolumes = "";

    /// <summary>Whoever has switched the music off should not hear it at the next start either, before the sign-in.</summary>
    private static string VolumeFile => Path.Combine(App.DataFolder, "volumes");

    /// <summary>Plays as loud as the options say, also after a dialog has tried other volumes.</summary>
    public static void ApplyVolumes()
    {
        int[] volumes = [options.volumeBgm, options.volumeSe, options.volumeVoice, options.volumeSysVoice];
        SetVolumes(volumes);
        var text = string.Join(' ', volumes);
        if (text != _lastVolumes)
        {
            _lastVolumes = text;
            SaveData.TryChange(() => SaveData.Save(VolumeFile, text, null));
        }
    }

    /// <summary>Plays as loud as last on this machine. A file that is missing or damaged changes nothing.</summary>
    public static void RecallVolumes()
    {
        SaveData.TryChange(static () => _lastVolumes = File.Exists(VolumeFile) ? SaveData.LoadText(VolumeFile, null) : "");
        var volumes = Array.ConvertAll(_lastVolumes.Split(' '), static text => int.TryParse(text, out var volume) ? volume : -1);
        if (volumes.Length == 4 && volumes.All(static volume => volume is >= 0 and <= MAX_VOLUME))
        {
            SetVolumes(volumes);
        }
    }

    private static void SetVolumes(int[] volumes)
    {
        Sound.SetBgmVolume((float)volumes[0] / MAX_VOLUME);
        Sound.SetSeVolume((float)volumes[1] / MAX_VOLUME);
        Sound.SetVoiceVolume((float)volumes[2] / MAX_VOLUME);
        Sound.SetSysVoiceVolume((float)volumes[3] / MAX_VOLUME);
    }
}
