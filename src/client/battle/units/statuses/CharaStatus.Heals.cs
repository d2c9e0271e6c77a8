/*
 * Gives a unit three kinds of delayed healing, which all end in _myBehavior.Heal. Time heals sit
 * in a list, each with its own timer and life; reactive heals sit in another and are used up by
 * execReactiveHeal; regeneration is one set of fields with a count of heals left. The set methods
 * only store the data, so time heals and regeneration depend on updateTimeHeal and
 * updateRegeneration being called with the seconds passed.
 */
namespace Veylorn;

// Heals that come later: after a time, again and again, or with a hit.
public sealed partial class CharaStatus
{
    sealed class TimeHealData
    {
        public SupportSource Source;
        /// <summary>
        /// Its param0 is the stage that a TargetStage heal asks for; without a row that is 0.
        /// </summary>
        public skillParameter? Ability;
        public int Value;
        public float Interval, Timer;
        /// <summary>Below 0 for no end.</summary>
        public float Life;
        public long BadStatus;

        /// <summary>The heals of some abilities pause while their condition doesn't hold.</summary>
        public bool IsEnabled => Life > 0 || Source.AbilityType switch
        {
            ABILITY_TYPE.BossBattle or ABILITY_TYPE.BossBattleAll => EnemyManager.Get()?.IsBossMode == true,
            ABILITY_TYPE.TargetStage => BattleParam.IsTargetStage((int)(Ability?.param0 ?? 0)),
            ABILITY_TYPE.ChangeFormUp => Source.Chara && Source.Chara._charaStatus.isChangedForm,
            _ => true,
        };
    }

    /// <param name="FlagValue">Heals in place of the value when the hit has one of the <paramref name="Triggers"/>.</param>
    readonly record struct ReactiveHealData(CharaBehavior? Supporter, int Num, int Value, int FlagValue, long Triggers, long Cures, float ResistTime);

    readonly List<TimeHealData> _supportTimeHealList = [];
    readonly List<ReactiveHealData> _reactiveHealList = [];
    int _regenerationNum, _regenerationValue;
    float _regenerationTime, _regenerationTimeMax, _regenerationHealRegTime;
    long _regenerationFlag;

    /// <param name="heal_time">Seconds between two heals.</param>
    /// <param name="supportTime">0 for no end.</param>
    /// <param name="bMultiCheck">It refreshes a heal of the same source, whose rhythm goes on.</param>
    public void setTimeHeal(CharaBehavior? supportChara, skillParameter? supportAbility, int abilityID, ABILITY_TYPE abilityType, SKILL_TYPE supportSkill,
        int heal_value, float heal_time, float supportTime, bool bMultiCheck, long supportBadStatus = 0)
    {
        // An interval of 0 would be reached in every update and heal each time.
        if (heal_time <= 0)
            return;
        var source = new SupportSource(supportChara, abilityID, abilityType, supportSkill);
        // A refresh leaves Timer alone: 2 seconds into an interval of 3, the next heal still comes
        // after 1 more.
        var heal = bMultiCheck ? _supportTimeHealList.Find(old => old.Source == source) : null;
        if (heal is null)
            _supportTimeHealList.Add(heal = new() { Source = source });
        (heal.Ability, heal.Value, heal.Interval, heal.Life) = (supportAbility, heal_value, heal_time, supportTime > 0 ? supportTime : -1);
        // A refresh without bits keeps the earlier ones.
        if (supportBadStatus != 0)
            heal.BadStatus = supportBadStatus;
    }

    public void setReactiveHeal(CharaBehavior? supportChara, int heal_value, int heal_value_flag, long attackFlag, int heal_num, long heal_flag,
        float healRegTime, bool bMultiCheck)
    {
        var heal = new ReactiveHealData(supportChara, heal_num, heal_value, heal_value_flag, attackFlag, heal_flag, healRegTime);
        // The whole entry is replaced, so the uses start again at heal_num and don't add up. Two
        // null supporters count as the same.
        if (bMultiCheck && _reactiveHealList.FindIndex(old => old.Supporter == supportChara) is >= 0 and var at)
            _reactiveHealList[at] = heal;
        else
            _reactiveHealList.Add(heal);
        _myBehavior.AttachEffect("Prefab/BtEffect_SP_Heal");
    }

    /// <summary>So many heals, the first at once. It replaces a regeneration that runs.</summary>
    public void SetRegeneration(int num, float time, int val, long flag, float healRegTime, CharaBehavior? chara = null)
    {
        (_regenerationNum, _regenerationTime, _regenerationTimeMax) = (num, 0, time);
        (_regenerationValue, _regenerationFlag, _regenerationHealRegTime) = (val, flag, healRegTime);
    }

    internal void execReactiveHeal(long attackFlag)
    {
        if (_reactiveHealList.Count == 0)
            return;
        // Allows for the list shrinking during Heal: with i at 4 and 2 entries left, the next
        // index is 1, where 3 would be out of range.
        for (var i = _reactiveHealList.Count - 1; i >= 0; i = Math.Min(i, _reactiveHealList.Count) - 1)
        {
            var heal = _reactiveHealList[i];
            // The use is taken before the heal, while i still points at this entry. A count of 2
            // heals twice; 1 or less heals once and is removed.
            if (heal.Num <= 1)
                _reactiveHealList.RemoveAt(i);
            else
                _reactiveHealList[i] = heal with { Num = heal.Num - 1 };
            _myBehavior.Heal((attackFlag & heal.Triggers) != 0 ? heal.FlagValue : heal.Value, heal.Cures, heal.ResistTime, healer: heal.Supporter);
        }
        Sfx.Play("SE_MAGIC_CURE_02", _myBehavior.Position);
    }

    void updateRegeneration(float dt)
    {
        if (_regenerationNum <= 0)
            return;
        // SetRegeneration leaves the time at 0, so 3 heals 2 seconds apart come at about 0, 2 and
        // 4 seconds. The wait restarts in full, so one long step gives a single heal.
        _regenerationTime -= dt;
        if (_regenerationTime > 0)
            return;
        (_regenerationTime, _regenerationNum) = (_regenerationTimeMax, _regenerationNum - 1);
        _myBehavior.Heal(_regenerationValue, _regenerationFlag, _regenerationHealRegTime, healer: _myBehavior);
    }

    void updateTimeHeal(float dt)
    {
        for (var i = _supportTimeHealList.Count - 1; i >= 0; i--)
        {
            var heal = _supportTimeHealList[i];
            // Only an endless heal can be off, since a Life above 0 enables it outright. After the
            // pause a whole interval has to pass again.
            if (!heal.IsEnabled)
            {
                heal.Timer = 0;
                continue;
            }
            heal.Timer += dt;
            if (heal.Timer >= heal.Interval)
            {
                heal.Timer = 0;
                _myBehavior.Heal(heal.Value, isSpecial: heal.Source.Skill != SKILL_TYPE.NONE, healer: heal.Source.Chara);
            }
            // Checked after the heal, so one that falls due in the step that ends the life is
            // still given.
            if (RunsOut(ref heal.Life, dt) || HasOutlived(heal.BadStatus))
                _supportTimeHealList.RemoveAt(i);
        }
    }
}
