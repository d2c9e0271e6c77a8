/*
 * Gathers skill use and wave times during the battle and turns them into the JSON texts that
 * Report sends. Characters have to be registered with AddBelovedChara and AddSkillUseChara first,
 * since the two Set methods ignore a character they can't find. The make methods only read the
 * lists, so they can be called repeatedly.
 */
namespace Veylorn;

// What the result reports of each character and of each wave.
public sealed partial class BattleManager
{
    /// <summary>
    /// The list holds references, so SetBelovedUseSkill changes the stored record in place. Mana
    /// adds up over uses: 5 and then 7 are reported as 12.
    /// </summary>
    sealed record BelovedResultInfo(int cid, bool isPlayer, bool isSub)
    {
        public int mana;
        public bool use_skill;

        public string ToJson() => JsonObject(("src_cid", DataManager.chara.getSrcOrOwnCharaId(cid)), ("mana", mana), ("use_skill", use_skill ? "true" : "false"));
    }

    sealed record SpeedrunResultInfo(int cid)
    {
        /// <summary>
        /// A skill id of 0 marks a free slot. Skills 11, 12, 11, 13 end as 11 twice and 12 once; 13
        /// finds no slot and is not counted.
        /// </summary>
        public int sp1_id, sp1_num, sp2_id, sp2_num, denju_num;

        public string ToJson() => JsonObject(("src_cid", DataManager.chara.getSrcOrOwnCharaId(cid)),
            ("sp1_id", sp1_id), ("sp1_num", sp1_num), ("sp2_id", sp2_id), ("sp2_num", sp2_num), ("denju_num", denju_num));
    }

    /// <param name="time">The play time at the wave's end, in hundredths of a second.</param>
    public sealed record WaveTimeInfo(int wave_num, int time);

    readonly List<BelovedResultInfo> _belovedResultList = [];
    readonly List<SpeedrunResultInfo> _speedrunResultList = [];
    readonly List<WaveTimeInfo> _waveTimeList = [];

    /// <summary>
    /// Records compare by value, so the same wave with another time is a different entry.
    /// </summary>
    public void AddWaveTimeList(WaveTimeInfo wave) => AddOnce(_waveTimeList, wave);

    /// <param name="mana">The orbs in the gauge when the skill was used.</param>
    public void SetBelovedUseSkill(int cid, int mana, bool isPlayerChara)
    {
        if (FindBeloved(cid, isPlayerChara) is { } record)
            (record.mana, record.use_skill) = (record.mana + mana, true);
    }

    /// <summary>There is room for two different skills of each character.</summary>
    public void SetSpeedrunUseSkill(int cid, int skillId, bool isDenju)
    {
        if (_speedrunResultList.Find(one => one.cid == cid) is not { } record)
            return;
        if (isDenju)
            record.denju_num++;
        else if (record.sp1_id == skillId || record.sp1_id == 0)
            (record.sp1_id, record.sp1_num) = (skillId, record.sp1_num + 1);
        else if (record.sp2_id == skillId || record.sp2_id == 0)
            (record.sp2_id, record.sp2_num) = (skillId, record.sp2_num + 1);
    }

    /// <summary>The server tells the reserve by its place: the main party always takes four.</summary>
    public string makeBeloved()
    {
        // With three main characters one empty object is added, so the first of the reserve still
        // lands at index 4.
        var places = BelovedTexts(static one => one is { isPlayer: true, isSub: false }).ToList();
        while (places.Count < PartyForm.MainNum)
            places.Add(JsonObject());
        return JsonList(places.Concat(BelovedTexts(static one => one is { isPlayer: true, isSub: true })));
    }

    public string makeBelovedFriend() => JsonList(BelovedTexts(static one => !one.isPlayer));
    public string makeSkillUseInfo() => JsonList(_speedrunResultList.Select(static one => one.ToJson()));
    public string makeWaveInfo() => JsonList(_waveTimeList.Select(static wave => JsonObject(("wave_num", wave.wave_num), ("time", wave.time))));

    /// <summary>
    /// The key is cid and side together, so the same character may stand on both sides. A second
    /// call changes nothing, and isSub stays as first given.
    /// </summary>
    void AddBelovedChara(int cid, bool isPlayerChara, bool isSub)
    {
        if (FindBeloved(cid, isPlayerChara) is null)
            _belovedResultList.Add(new(cid, isPlayerChara, isSub));
    }

    void AddSkillUseChara(int cid)
    {
        if (!_speedrunResultList.Exists(one => one.cid == cid))
            _speedrunResultList.Add(new(cid));
    }

    BelovedResultInfo? FindBeloved(int cid, bool isPlayer) => _belovedResultList.Find(one => one.cid == cid && one.isPlayer == isPlayer);

    IEnumerable<string> BelovedTexts(Func<BelovedResultInfo, bool> which) => _belovedResultList.Where(which).Select(static one => one.ToJson());
}
