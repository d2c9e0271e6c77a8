/*
 * Lets the current wave's enemies onto the field from two queues, the wave's own and the rare
 * ones, each with its own clock. While the mode is Generate, OnStep calls GenerateStep, which
 * first puts up signs for entries soon due and then lets in at most one enemy from each queue. An
 * entry's generateIdx ties it to the enemy made for it, negative until there is one. After a
 * continue the queues are rewound, and through that index the survivors come in again instead of
 * new enemies, while the fallen are passed over.
 */
using static Veylorn.ENEMY_ADVENT_TYPE;

namespace Veylorn;

// A wave's enemies come one after the other, each announced by a sign.
public sealed partial class EnemyManager
{
    const float WarningLead = 2, RareWarningLead = 0.2f;
    /// <summary>
    /// A dasher starts so many columns left of its cell: for column 5 that is column -2, outside
    /// the field.
    /// </summary>
    const int DashColumns = 7;

    /// <summary>Enemies that wait their turn; each one's wait counts from the entry before it.</summary>
    sealed class EntryQueue
    {
        public EnemyInfo[] Entries = [];
        public int Index;
        /// <summary>
        /// Battle time at which the last enemy came in, or at which the queue began.
        /// </summary>
        public float LastTime;

        public EnemyInfo? Next => Index < Entries.Length ? Entries[Index] : null;

        public void Begin(EnemyInfo[] entries, float now) => (Entries, Index, LastTime) = (entries, 0, now);
    }

    readonly EntryQueue _entries = new(), _rareEntries = new();
    EntrySigns? _warningWork;
    int _idxEnemy;
    /// <summary>
    /// Both are set by a continue. The first is used up by the next GenerateStep; the second lasts
    /// until somebody from the wave's own queue has come in.
    /// </summary>
    bool _bContinueGenerate, _bContinueGenerateEnemyTime;

    /// <summary>
    /// Summoned and queued enemies draw from the same count, so no two share an index and
    /// generateIdx finds the right one.
    /// </summary>
    public int GetEnemyIndex() => _idxEnemy++;

    public void EnemyWarningDelete() => _warningWork?.HideAll();

    /// <summary>Plays the current wave again with those who were left, or goes on with the break before it.</summary>
    public void ContinueEnemy()
    {
        foreach (var enemy in _battleManager.GetMemberList(eCharaType.ENEMY, onlyActive: false))
            if (enemy is { isSummon: true, _SummonChara.IsAlive: true })
                _battleManager.deleteCharaBehavior(enemy, force: true);
            else
                SendBack(enemy);
        // The same array starts over from now; its entries keep their generateIdx, by which LetIn
        // knows whom to bring back.
        _entries.Begin(_entries.Entries, Now);
        _rareEntries.Index = 0;
        // During a break or a scene the mode stays, because that path leads to Generate by itself.
        if (!IsBetweenWaves)
            kEMode = eMode.Generate;
        foreach (var entry in _entries.Entries)
            entry.warningInfo = 0;
        GroundManager.Get()!.continueUpdate();
        if (IsBossMode)
            Gui.SetToflaHelp(false);
        _bContinueGenerate = _bContinueGenerateEnemyTime = IsGameFirstWave = true;
    }

    /// <returns>None for a character that the tables lack.</returns>
    public CharaBehavior? GenerateSummonEnemy(int cid, int px, int pz, CharaBehavior? summoner)
    {
        if (cid < 1 || DataManager.chara.get(cid) is null)
            return null;
        var enemy = CreateEnemy(new() { eneid = cid, px = px, pz = pz, attack = 100, hp = 100 }, waveIndex: -1, "Summon#", px);
        (enemy._bNotEneset, enemy._bSummon, enemy._bOnceEndJump, enemy._SummonChara) = (true, true, false, summoner);
        enemy.checkPushWall();
        PlayerManager.Get()!.setEntryAbility(enemy);
        return enemy;
    }

    void SendBack(CharaBehavior enemy)
    {
        // The enemy stays in the battle's list, inactive and outside its lane, until LetIn or
        // BringBackSummons wakes it.
        if (_battleManager.IsAdvantageContinued())
            enemy._param.AddAdditionalAbility(DataManager.skill.get(Constants.MainQuestContinueEnemyDebuffSkillId));
        enemy.mutateReturnOrginal();
        enemy.Position = GroundManager.GetPos(-1, enemy.GroundZ);
        enemy.SetActive(false);
        enemy._charaStatus.ResetStatus(false, false);
        foreach (var behavior in enemy._behaviorArray)
            behavior.continueReset();
    }

    /// <returns>Whether all of the wave have come.</returns>
    bool GenerateStep()
    {
        if (_bContinueGenerate)
            BringBackSummons();
        if (_entries.Next is null && _rareEntries.Next is null)
            return true;
        // Against the clock nobody waits on an empty field, and neither does a player who has just paid to go on.
        var hurries = _battleManager.isBattleTimeAttack ? _battleManager.GetMemberCount(eCharaType.ENEMY) == 0 : _bContinueGenerateEnemyTime;
        // Shifts the due time to just before now. With the last entry at 10, a wait of 5 and the
        // clock at 12, advance is -3.01 and the enemy is due at 11.99, so it comes in this step.
        // The rare queue is shifted by the same amount.
        var advance = hurries && _entries.Next is { } next ? Now - (_entries.LastTime + next.wait) - 0.01f : 0;
        // Signs go first, because LetIn moves the index on and an entry behind it is no longer
        // announced.
        Announce(_entries, advance);
        Announce(_rareEntries, advance);
        if (LetIn(_entries, advance))
            _bContinueGenerateEnemyTime = false;
        LetIn(_rareEntries, advance);
        return false;
    }

    void BringBackSummons()
    {
        _bContinueGenerate = false;
        // Summoned enemies have no place in a queue, so they walk in together here; those of the
        // wave wait for their turn.
        foreach (var enemy in Enemies)
            if (enemy is { _isActive: false, _bNotEneset: true, _enemyInfo: { } entry })
            {
                enemy.SetActive(true);
                SetAdventPosition(WALK, entry, enemy);
            }
    }

    void Announce(EntryQueue queue, float advance)
    {
        _warningWork ??= new(Object);
        var (time, isRare) = (advance + queue.LastTime, queue == _rareEntries);
        // Looks at the whole rest of the queue, since short waits let several warnings overlap.
        // Waits add up: after a last entry at 10, waits of 3 and 2 give 13 and 15, announced from
        // 11 and 13. A walker still further off only keeps a sign already in its lane from
        // vanishing.
        foreach (var entry in queue.Entries.AsSpan(queue.Index))
        {
            time += Math.Max(0, entry.wait);
            if (entry.warningInfo != 0)
                continue;
            var kind = (ENEMY_ADVENT_TYPE)entry.advent;
            // This one fell before the continue, so it is marked as done without a sign.
            if (entry.generateIdx >= 0 && SurvivorOf(entry) is null)
                entry.warningInfo = 1;
            else if (Now > time - (isRare ? RareWarningLead : WarningLead))
            {
                _warningWork.Show(entry, until: time + (isRare ? RareWarningLead : kind is FALL or DASH or ANIM ? 1 : 2));
                entry.warningInfo = 1;
            }
            else if (kind == WALK)
                _warningWork.Keep(entry);
        }
    }

    /// <returns>Whether somebody came.</returns>
    bool LetIn(EntryQueue queue, float advance)
    {
        if (queue.Next is not { } entry || Now <= advance + queue.LastTime + entry.wait)
            return false;
        var enemy = entry.generateIdx < 0 ? AddEnemy(entry, queue == _entries ? queue.Index : -1) : SurvivorOf(entry);
        // Moves on even if the enemy is dead, or its entry would block the queue. LastTime then
        // stays as it was, and the next wait still counts from the last enemy who really came.
        queue.Index++;
        if (enemy is null)
            return false;
        queue.LastTime = Now;
        enemy.SetActive(true);
        enemy._bOnceEndJump = false;
        SetAdventPosition((ENEMY_ADVENT_TYPE)entry.advent, entry, enemy);
        return true;
    }

    CharaBehavior? SurvivorOf(EnemyInfo entry) => _battleManager.FindEnemy(entry.generateIdx) is { IsAlive: true } enemy ? enemy : null;

    CharaBehavior AddEnemy(EnemyInfo entry, int waveIndex)
    {
        var enemy = CreateEnemy(entry.makeEnemyInfo(), waveIndex, "Enemy #", -1);
        // Written into the wave's own entry, not the copy given to the enemy, so that a continue
        // can find it.
        entry.generateIdx = enemy._index;
        PlayerManager.Get()!.setEntryAbility(enemy);
        return enemy;
    }

    CharaBehavior CreateEnemy(EnemyInfo entry, int waveIndex, string name, int column)
    {
        var param = new BattleParam();
        param.CreateEnemy(entry, waveIndex);
        var index = GetEnemyIndex();
        var enemy = CharacterFactory.CreateCharaBehaviorByParam(eCharaType.ENEMY, param, name + index, column, entry.pz, _battleManager._Group_Enemy);
        (enemy._enemyInfo, enemy._index) = (entry, index);
        _battleManager.addCharaBehavior(enemy, isActive: true);
        return enemy;
    }

    static void SetAdventPosition(ENEMY_ADVENT_TYPE kind, EnemyInfo entry, CharaBehavior enemy)
    {
        var cell = GroundManager.GetPos(entry.px, entry.pz);
        enemy._parachuteType = kind is FALL or DASH;
        switch (kind)
        {
            case FALL:
                enemy.Position = cell;
                enemy.setJump(0.5f, 5, cell, pass_time: 0.25f);
                enemy.SetActionTime(0.4f);
                break;
            case DASH:
                enemy.Position = GroundManager.GetPosNoClamp(entry.px - DashColumns, entry.pz);
                enemy.setJump(0.8f, 3.5f, cell, pass_time: 0.01f);
                enemy.SetActionTime(1);
                break;
            // Without such an appearance the enemy drops to the default and walks in from the
            // lane's end.
            case ANIM when CharacterFactory.CanAppear(enemy):
                enemy.Position = cell;
                enemy.SetAppearAnimeNotSetScale(CharacterFactory.AppearState);
                enemy.SetActionTime(0);
                break;
            default:
                enemy.Position = GroundManager.GetPos(-1, entry.pz);
                enemy.RequestMoveTarget(cell, force: false, jump: false);
                break;
        }
        enemy.SetBerserk(false);
    }
}
