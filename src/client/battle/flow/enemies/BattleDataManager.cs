namespace Veylorn;

/// <summary>The enemy waves of the coming battle.</summary>
public static partial class BattleDataManager
{
    /// <summary>A wave as it is played: its own copy of the entries, none of them missing.</summary>
    public sealed record EnesetListS(int seq, bool boss, EnemyInfo[] enemy);

    /// <summary>The most enemies with event points, of one kind, in one wave.</summary>
    const int _rareEnemyWaveMax = 10;
    const int FirstRareIndex = 10000, MostRareMoves = 10;

    public static int _enesetID;
    public static EnesetListS[] _enesetList = [];
    static EnesetListS[] _rareEnesetList = [];

    public static EnesetListS[] GetEnemyList() => _enesetList;
    /// <summary>One for each ordinary wave, or none at all.</summary>
    public static EnesetListS[] GetRareEnemyList() => _rareEnesetList;

    public static void SetEnemyList(int id, EnesetList[] waves) => (_enesetID, _enesetList) =
        (id, Array.ConvertAll(waves, static wave =>
            new EnesetListS(wave.seq, wave.boss, [.. (wave.enemy ?? []).OfType<EnemyInfo>().Select(static one => one.makeEnemyInfo())])));

    public static void ClearRareEnemyList() => _rareEnesetList = [];

    /// <summary>There are waves, and the tables know everyone in them.</summary>
    public static bool IsPlayable() =>
        _enesetList.Length > 0 && _enesetList.SelectMany(static wave => wave.enemy).All(static one => DataManager.chara.get(one.eneid) is not null);

    /// <summary>Scatters enemies with event points over the waves.</summary>
    public static void SetRareEnemyList(int normal, int rare)
    {
        var (normals, rares) = (Scatter(normal), Scatter(rare));
        _rareEnesetList = [.. _enesetList.Select((_, wave) => new EnesetListS(0, false, MakeRareWave(wave, normals[wave], rares[wave])))];
    }

    /// <summary>How many come in each wave. The last one draws none, and a boss's wave hands on what it drew.</summary>
    static int[] Scatter(int total)
    {
        var counts = new int[_enesetList.Length];
        for (var i = 0; i < total && counts.Length > 0; i++)
            counts[Rng.Range(0, counts.Length - 1)]++;
        for (var from = 0; from < counts.Length; from++)
        {
            for (var before = int.MaxValue; counts[from] > Room(from) && counts[from] < before;)
            {
                before = counts[from];
                for (var to = 0; to < counts.Length; to++)
                    if (to != from && counts[from] > 0 && counts[to] < Room(to))
                        (counts[to], counts[from]) = (counts[to] + 1, counts[from] - 1);
            }
            // For whom there is room nowhere stays away.
            counts[from] = Math.Min(counts[from], Room(from));
        }
        return counts;

        static int Room(int wave) => _enesetList[wave].boss ? 0 : _rareEnemyWaveMax;
    }

    static EnemyInfo[] MakeRareWave(int wave, int normal, int rare)
    {
        var seconds = _enesetList[wave].enemy.Sum(static one => one.wait) + 2;
        var entries = Enumerable.Range(0, normal + rare)
            .Select(slot => MakeRareEnemy(FirstRareIndex + _rareEnemyWaveMax * wave + slot, slot < rare, Rng.Range(0, seconds)))
            .OfType<EnemyInfo>().OrderBy(static one => one.wait).ToArray();
        foreach (var together in entries.GroupBy(static one => one.wait))
            Separate([.. together]);
        // So far each wait has counted from the wave's start.
        for (var i = entries.Length - 1; i > 0; i--)
            entries[i].wait -= entries[i - 1].wait;
        return entries;
    }

    static EnemyInfo? MakeRareEnemy(int index, bool isRare, int time)
    {
        var kind = isRare ? TargetInfo.TargetType.Rare : TargetInfo.TargetType.Normal;
        var cid = DataManager.gameinfo.cover?.point_list?.GetEnemyID(DataManager.battle.mopupTarget?.target_point_id ?? -1, kind);
        if (DataManager.chara.get(cid ?? 0) is not { } chara)
            return null;
        var entry = new EnemyInfo
        {
            eneid = chara.cid, enemyIdx = index, wait = time, advent = (int)ENEMY_ADVENT_TYPE.FALL,
            attack = chara.iniap, hp = 100, hpCrnt = chara.inihp, m_spd = 1, generateIdx = -1,
        };
        DrawCell(entry);
        return entry;
    }

    /// <summary>Tries to keep those who fall at the same moment off each other's cells.</summary>
    static void Separate(EnemyInfo[] together)
    {
        for (int moves = 0, before = -1; moves > before && moves < MostRareMoves;)
        {
            before = moves;
            foreach (var one in together.Skip(1))
                foreach (var other in together)
                    if (other != one && (other.px, other.pz) == (one.px, one.pz))
                    {
                        DrawCell(one);
                        moves++;
                    }
        }
    }

    static void DrawCell(EnemyInfo entry) => (entry.px, entry.pz) = (Rng.Range(1, 3), Rng.Range(0, 3));
}
