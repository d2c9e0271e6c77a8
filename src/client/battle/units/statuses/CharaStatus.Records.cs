namespace Veylorn;

// What enchantments and lasting supports consist of.
public sealed partial class CharaStatus
{
    /// <summary>Ends a support as soon as its giver is down.</summary>
    public class SupportAliveFuncter(CharaBehavior? supportChara)
    {
        protected readonly CharaBehavior? _supportChara = supportChara;

        public virtual bool IsAlive() => _supportChara && _supportChara.IsAlive;
    }

    /// <summary>By what an enchantment runs out.</summary>
    public enum EnchantType { None, Time, Count, TimeAndCount, NoLimit }

    /// <summary>Lets a unit survive one lethal hit.</summary>
    public sealed record EnchantGutsParam(int _healHp, float _invincibilityTime, string _effectName, float _attack_rate, float _move_rate, float _guard_rate,
        float _support_time);

    /// <summary>An enchantment that lasts for a time, for a number of uses, or both. Below 0 either sets no limit.</summary>
    public abstract class Enchantment
    {
        public bool _isEnchanted;
        public float _effectiveTime;
        public int _usableCount;
        public string _effectName = "";
        public EnchantType _type;

        public bool IsCounted => _type is EnchantType.Count or EnchantType.TimeAndCount;

        internal void Begin(float time, int count, string effectName)
        {
            (_isEnchanted, _effectiveTime, _usableCount, _effectName) = (true, time, count, effectName);
            _type = (time, count) switch
            {
                ( > 0, > 0) => EnchantType.TimeAndCount,
                ( < 0, > 0) => EnchantType.Count,
                ( > 0, < 0) => EnchantType.Time,
                ( < 0, < 0) => EnchantType.NoLimit,
                _ => EnchantType.None,
            };
        }

        internal void End() => (_isEnchanted, _effectiveTime, _usableCount, _effectName) = (false, 0, 0, "");

        internal bool RunsOut(float dt) => _type is EnchantType.Time or EnchantType.TimeAndCount && _effectiveTime > 0 && (_effectiveTime -= dt) <= 0;
    }

    /// <summary>A stronger weapon. The second effect is the mark on its bearer.</summary>
    public sealed class EnchantWeaponParam : Enchantment
    {
        public float _damageRate, _addEffectRate;
        /// <summary>Bits of <see cref="ATTACK_FLAG"/>.</summary>
        public long _addEffect1, _addEffect2;
        public string _effectName2 = "", _effectName3 = "";
        /// <summary>The same values as a row, for the carriers of attack effects.</summary>
        public skillParameter? _param;

        public bool IsEffective() => _isEnchanted;
    }

    /// <summary>A special skill that another unit has lent.</summary>
    public sealed class EnchantUnionSkill : Enchantment
    {
        public sealed record EnchantSkillVoice(string message, int cid, string voiceID)
        {
            public string voiceName => $"VOICE_{cid:D5}_{voiceID}";
        }

        public List<EnchantSkillVoice> _voiceList = [];
        public BattleBossPattern? _skillPattern;
        public BattleBossSkill? _skillparam;
        public CharaBehavior? _fromCharaBehavior;

        public bool IsEffective() => _isEnchanted && (!IsCounted || _usableCount > 0) && (_type != EnchantType.TimeAndCount || _effectiveTime > 0);
    }

    /// <summary>Uses of the unit's skill that cost no mana.</summary>
    public sealed class ExtraResourceParam
    {
        public bool _isEnchanted;
        public int _num;
        public string _effectName = "";
    }
}
