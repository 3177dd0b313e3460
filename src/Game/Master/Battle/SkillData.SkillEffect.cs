namespace Quorvel.Game.Master;

public partial class SkillData
{
    /// <summary>One step of a skill with the battle events that run it.</summary>
    public class SkillEffect : SpellData.SpellEffect
    {
        public readonly int trigger;

        internal SkillEffect(JSONObject row, int trigger) : base(row) => this.trigger = trigger;
    }
}
