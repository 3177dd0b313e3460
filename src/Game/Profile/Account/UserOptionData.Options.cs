namespace Quorvel.Game.Profile;

public static partial class UserOptionData
{
    /// <summary>A copy of its own wherever it is handed on.</summary>
    public record struct Options()
    {
        /// <summary>Ask before the player ends a turn.</summary>
        public bool confirmTurnEnd = true;
        public bool performance = true;

        /// <summary>Show the stamps that opponents send.</summary>
        public bool visibleStamp = true;
        public int volumeBgm = 5;
        public int volumeSe = 5;
        public int volumeVoice = 5;
        public int volumeSysVoice = 5;
        public int resolution = 2;

        /// <summary>No crystals can be spent.</summary>
        public bool stopper;

        /// <summary>Changes of the spending settings ask for the password.</summary>
        public bool safety;

        /// <summary>The hash of the password; empty for none.</summary>
        public string password = "";

        /// <summary>When the player last declared their age.</summary>
        public int buyCrystalTime;

        /// <summary>The spending limit of that age.</summary>
        public int limitCredit;

        internal static Options FromJSON(JSONObject saved)
        {
            var values = new Options().ToJSON();
            for (var i = 0; i < saved.Count; i++)
            {
                values[saved.Key(i)] = saved[i];
            }

            return new()
            {
                confirmTurnEnd = values["confirmTurnEnd"].AsBool,
                performance = values["performance"].AsBool,
                visibleStamp = values["visibleStamp"].AsBool,
                volumeBgm = values["volumeBgm"].AsInt,
                volumeSe = values["volumeSe"].AsInt,
                volumeVoice = values["volumeVoice"].AsInt,
                volumeSysVoice = values["volumeSysVoice"].AsInt,
                resolution = values["resolution"].AsInt,
                stopper = values["stopper"].AsBool,
                safety = values["safety"].AsBool,
                password = values["password"].IsNull ? "" : values["password"].Value,
                buyCrystalTime = values["BuyCrystalTime"].AsInt,
                limitCredit = values["LimitCredit"].AsInt,
            };
        }

        internal readonly JSONClass ToJSON() => new()
        {
            ["confirmTurnEnd"] = confirmTurnEnd,
            ["performance"] = performance,
            ["visibleStamp"] = visibleStamp,
            ["volumeBgm"] = volumeBgm,
            ["volumeSe"] = volumeSe,
            ["volumeVoice"] = volumeVoice,
            ["volumeSysVoice"] = volumeSysVoice,
            ["resolution"] = resolution,
            ["stopper"] = stopper,
            ["safety"] = safety,
            ["password"] = password,
            ["BuyCrystalTime"] = buyCrystalTime,
            ["LimitCredit"] = limitCredit,
        };
    }
}
