/*
 * Checks a battle at three moments and returns a sentence about the first thing wrong, or null.
 * Look is for the fight itself and remembers between calls since when each suspicious sign has
 * held and where each walker stood. Judge compares the result with the battle's state when it is
 * decided, and LookBack checks the report and the leftovers once the next scene runs. Describe
 * puts the whole field into words for a report.
 */
using System.Collections.Specialized;
using System.Numerics;
using Veylorn.Engine;
using static Veylorn.EnemyManager.eMode;

namespace Veylorn.Desktop;

/// <summary>Knows what must hold in every battle, and says what doesn't.</summary>
sealed class BattleWatch
{
    /// <summary>Seconds of the battle's for which something may look wrong.</summary>
    const float Still = 20, Leftover = 8, Idle = 60;

    /// <summary>Of units, bullets and effects there are never half as many.</summary>
    const int MostThings = 100;

    /// <summary>What lives as long as the game.</summary>
    static readonly string[] Lasting = ["SystemLayer", "DataManager Accessor", "BGMPlayer", "AssetBundleManager", "SEPlayer"];

    /// <summary>
    /// Where a walking unit was when it last counted as moved, and the battle's time then.
    /// </summary>
    readonly Dictionary<CharaBehavior, (Vector3 Place, float Since)> _walkers = [];
    /// <summary>
    /// The battle's time at which a sign began to hold, by its text, so no two signs may share one.
    /// </summary>
    readonly Dictionary<string, float> _since = [];
    long _health;

    static float Now => BattleManager.Get()!.GetBattleTime();
    public static bool IsRaid => DataManager.battle.lastMode is BattleMode.RaidBoss or BattleMode.NewRaidBoss or BattleMode.NewRaidAngerBoss;

    /// <summary>After each of the fighter's moves.</summary>
    /// <returns>Nothing while all is well.</returns>
    public string? Look()
    {
        var (battle, waves, hud) = (BattleManager.Get()!, EnemyManager.Get()!, InterfaceManager.Get()!);
        if (battle.battleSeq != eBattleSeq.Battle)
        {
            // Times are taken from the battle's own clock and mean nothing in another battle.
            _since.Clear();
            _walkers.Clear();
            return null;
        }
        var isFought = waves.kEMode is Generate or Battle or Empty && !battle.isGamePaused;
        var enemies = battle.GetMemberList(eCharaType.ENEMY);
        // The index is added so that a change of units shows as well: if a unit with 100 hp and
        // index 3 gives way to one with 100 hp and index 4, the sum goes from 103 to 104.
        var health = battle.GetAllCharaList().Sum(static unit => (long)unit._param.hp + unit._index);
        (string What, float Longest, bool Holds)[] signs =
        [
            ("The slot's drums have stayed", Leftover, isFought && World.Find<PanelWaveBonus>()),
            ("The wave's banner has stayed", Leftover, isFought && World.Find<PanelWaveInfo>() is { Object.Active: true }),
            ("The panel of the defeat has stayed", Leftover, isFought && World.Find<PanelResultLose>()),
            // A skill's range may be looked at for as long as one likes.
            ("The units have stayed dark", Idle, isFought && GroundManager.Get()!.charaColor.R < 0.9f),
            ("The field takes no touches", Leftover, isFought && !hud.IsEnableInputTouch()),
            ("Nobody hurts anybody", Idle, isFought && enemies.Count > 0 && health == _health),
            ("Something piles up on the field", Leftover, CountThings(battle) > MostThings),
            ("No wave comes", Idle, !isFought && !battle.isGamePaused),
        ];
        // Stored only after the signs were worked out, so they compare with the look before.
        _health = health;
        foreach (var (what, longest, holds) in signs)
        {
            // A sign must hold at each look without a break; a single look without it starts the
            // count again.
            if (!holds)
            {
                _since.Remove(what);
                continue;
            }
            // Keeps the first time if there is one. A banner first seen at 30 s is reported once
            // the clock is past 38 s.
            _since.TryAdd(what, Now);
            if (Now > _since[what] + longest)
                return $"{what} for {longest} s";
        }
        return battle.GetAllCharaList().Find(IsStuck) is { } stuck ? $"{stuck.Name} ({stuck._param.cid}) walks on the spot at {stuck.Position}" : null;
    }

    static int CountThings(BattleManager battle) =>
        new[] { battle.Object, battle._Group_Bullet, battle._Group_Effect, battle._Group_Other }.Sum(static group => group.Children.Count(static child => child.IsLive));

    /// <summary>
    /// Distance is measured from the remembered place, not from the last look, so slow units pass:
    /// at 0.05 a look, the fifth is 0.25 away and sets a new place. Units that stop walking, are
    /// held or die are forgotten.
    /// </summary>
    bool IsStuck(CharaBehavior unit)
    {
        if (unit is not { _isActive: true, IsAlive: true, _state: eCharaState.Walk, IsHeld: false })
            _walkers.Remove(unit);
        else if (!_walkers.TryGetValue(unit, out var walk) || Vector3.Distance(walk.Place, unit.Position) > 0.2f)
            _walkers[unit] = (unit.Position, Now);
        else
            return Now > walk.Since + Still;
        return false;
    }

    /// <summary>Where everything stands, for whoever looks for the fault.</summary>
    public static string Describe(BattleManager battle)
    {
        var waves = EnemyManager.Get()!;
        var units = battle.GetAllCharaList().Select(static unit =>
            $"  {unit.Name} {unit._param.cid} {(unit._isActive ? "" : "away ")}hp {unit._param.hp}/{unit._param.hpMax} at {unit.Position.X:0.00}, {unit.Position.Z:0.00}, {unit._state}, {unit.GetBehaviorMode()}{(unit.IsHeld ? ", held" : "")}");
        return $"{battle.battleSeq}, {battle._kBattleResult}, wave {waves.nNowWave + 1} of {waves.GetMaxWave()}, {waves.kEMode}, {battle.GetBattleTime():0.0} s, {GroundManager.groundDepth} lanes\n{string.Join('\n', units)}";
    }

    /// <summary>In the step that decides the battle.</summary>
    public static string? Judge(BattleManager battle)
    {
        // A negative generateIdx marks an enemy that has not appeared. Only a win outside raids
        // requires that none is left.
        var unseen = BattleDataManager.GetEnemyList().SelectMany(static wave => wave.enemy).Count(static enemy => enemy.generateIdx < 0);
        return battle._kBattleResult switch
        {
            eBattleResult.kWin when !IsRaid && unseen > 0 => $"Won, though {unseen} enemies never came",
            eBattleResult.kTimeUp when !battle.IsTimeUp() => "Out of time, though there is some left",
            eBattleResult.kNone => "Ended without a result",
            _ => null,
        };
    }

    /// <summary>In the next scene.</summary>
    /// <param name="report">What the server was told; none if it would not listen.</param>
    public static string? LookBack(eBattleResult result, NameValueCollection? report)
    {
        // A battle of 3 waves has 2 breaks. The report must then hold "wave_num" twice, which
        // splits it into 3 pieces, less one. Only wins are counted, as other battles may end
        // before the last wave.
        var breaks = BattleDataManager.GetEnemyList().Length - 1;
        // A win must be reported as 1, running out of time as 2 and anything else as 0.
        if (report is not null && report["res"] != (result switch { eBattleResult.kWin => "1", eBattleResult.kTimeUp => "2", _ => "0" }))
            return $"{result} was reported as {report["res"]}";
        if (report?["wvt"] is { } times && result == eBattleResult.kWin && !IsRaid && times.Split("wave_num").Length - 1 != breaks)
            return $"The server was told {times} of {breaks + 1} waves";
        if (Time.Scale != 1)
            return $"The next scene runs at the speed {Time.Scale}";
        if (World.FindAll<AudioSource>().Find(static source => source is { IsPlaying: true, Loop: true, Object.Name: "SE" }) is { } sound)
            return $"{sound.Clip?.Name} sounds on";
        // Only the current scene and the lasting objects may still live at the top.
        return World.Top.Children.FirstOrDefault(static child => child.IsLive && child.Name != Scenes.Current && !Lasting.Contains(child.Name)) is { } left ? $"{left} was left behind" : null;
    }
}
