/*
 * Plays a battle by weighted chance, one call of Move at a time. Move goes by the battle's phase:
 * outside the fight it passes the result menus, in a pause it looks for a way back, and otherwise
 * it answers a choice or a drama before it fights. Fight makes one move from the weighted table
 * until patience runs out, then pushes the battle to its end. The choices come from the Random
 * handed in, so adding, dropping or reordering a draw changes what a seed leads to. A battle must
 * exist when Move is called.
 */
using System.Numerics;
using Veylorn.Engine;
using static Veylorn.ATTACK_FLAG;

namespace Veylorn.Desktop;

/// <summary>Has no plan and no patience, and fate is against it: whoever is alive may fall at any moment.</summary>
sealed class HastyFighter
{
    /// <summary>Then it wants an end: the game plays on by itself, against enemies who fall at the first blow.</summary>
    const float Patience = 40;

    static readonly ATTACK_FLAG[] Afflictions = [POISON, BONE, MINIMUM, MAXIMUM, BLIND, SILENT, FREEZE, DOWN, SLOW, CRACKUP, HEAL_REVERSE, HEAL_CUT];

    /// <summary>
    /// Tried in this order; the first button that takes the tap ends the search.
    /// </summary>
    static readonly string[] WaysBack = ["繼續", "否", "關閉", "OK"];

    readonly Stage _stage;
    readonly Random _random;
    readonly (int Weight, Action Do)[] _moves;
    readonly int _sum;
    int _continues;

    public HastyFighter(Stage stage, Random random)
    {
        (_stage, _random, _continues) = (stage, random, random.Next(3));
        // Weights are shares of their sum, not percents: 400 of 1295 makes waiting about 31 moves
        // in 100. Places inside the lambdas are drawn anew whenever the move is made, not here.
        _moves =
        [
            (240, () => Swipe(OfParty(), Anywhere())), (100, () => Swipe(OfParty(), OfEnemies())), (40, () => Swipe(OfParty(), OfParty())), (60, () => _stage.TapAt(OfParty())),
            (30, () => Swipe(Anywhere(), Anywhere())), (20, Flick), (200, Tap("Skill")), (30, Tap("PartySkill")), (20, Tap("Range")), (20, Tap("Taught")), (20, Tap("Union")),
            (15, Tap("Stop")), (15, Tap("Fast")), (10, Tap("Auto")), (15, Tap("Pause")), (10, () => _stage.Back()), (10, () => _stage.Wheel(_random.Next(2) * 2 - 1)), (8, Minimise),
            (8, () => Fell(eCharaType.PLAYER)), (6, () => Fell(eCharaType.ENEMY)), (4, () => Fell(eCharaType.ALL)), (14, Afflict), (400, () => _stage.Run(_random.Next(1, 15))),
        ];
        _sum = _moves.Sum(static move => move.Weight);
    }

    static BattleManager Battle => BattleManager.Get()!;

    public void Move()
    {
        if (Battle.battleSeq != eBattleSeq.Battle)
            PassResults();
        else if (Battle.isGamePaused)
            LeavePause();
        else if (!_stage.TryTap("Select_0") && !_stage.TryTap("DramaNext"))
            Fight();
    }

    void Fight()
    {
        if (Battle.GetBattleTime() > Patience)
        {
            AutoCtrlManager.enableAutoCtrl = true;
            // Repeated on each call, so that enemies who appear later are weakened too. Math.Min
            // leaves those already at zero where they are.
            foreach (var enemy in Battle.GetAllCharaList(eCharaType.ENEMY))
                enemy._param.hp = Math.Min(enemy._param.hp, 1);
            // The automatic play finds no way around a fellow in its lane.
            if (_random.Next(4) == 0)
                Swipe(OfParty(), OfEnemies());
            // Healers alone neither win nor lose.
            if (Battle.GetMemberList(eCharaType.PLAYER).TrueForAll(static unit => unit._param.jobType == JOB_TYPE.HEALER))
                Fell(eCharaType.PLAYER);
            _stage.Run(10);
            return;
        }
        // A roll of 250 falls to 10 after the first weight of 240, then to -90 after the 100 that
        // follows, so the second move is made. The roll is below the sum, so one entry must bring
        // it under zero.
        var roll = _random.Next(_sum);
        foreach (var (weight, move) in _moves)
        {
            roll -= weight;
            if (roll >= 0)
                continue;
            move();
            return;
        }
    }

    /// <summary>Looks into the settings, or thinks of giving up, before it goes on.</summary>
    void LeavePause()
    {
        // Targets are measured from the middle of the screen in interface units, hence the
        // division into pixels and the added half screen.
        if (_random.Next(3) == 0 && Stage.Reachable().ToArray() is { Length: > 0 } targets)
            _stage.TapAt(Screen.Size / 2 + targets[_random.Next(targets.Length)].At / Input.UnitsPerPixel);
        else if (!WaysBack.Any(_stage.TryTap))
            _stage.Back();
        _stage.Run(_random.Next(8));
    }

    void PassResults()
    {
        if (_random.Next(30) == 0)
            Minimise();
        // The constructor draws zero to two revivals, and only a tap that succeeds uses one up.
        // While some are left, the questions below are answered with no; with none left, yes is
        // tried first, so that the battle can end.
        if (_continues > 0 && _stage.TryTap("復活！"))
            _continues--;
        // On a busy machine a connection may end just as it is used again.
        else if (!_stage.TryTap("重試") && !_stage.TryTap("OK") && !_stage.TryTap(_continues > 0 ? "否" : "是") && !_stage.TryTap("放棄") && !_stage.TryTap("否"))
            _stage.TapAt(new(Screen.Size.X / 2, 20));
        _stage.Run(_random.Next(8));
    }

    /// <summary>
    /// The answer of TryTap is dropped: where the button can't be tapped, the move is simply spent.
    /// </summary>
    Action Tap(string button) => () => _stage.TryTap(button);

    Vector2 Anywhere() => new(_random.Next(Screen.Width), _random.Next(Screen.Height));
    Vector2 OfParty() => PlaceOf(eCharaType.PLAYER);
    Vector2 OfEnemies() => PlaceOf(eCharaType.ENEMY);

    /// <summary>
    /// Falls back to any point of the screen when the side is empty, the unit has no collider or
    /// there is no camera, so a swipe has both its ends.
    /// </summary>
    Vector2 PlaceOf(eCharaType side) =>
        Battle.GetMemberList(side) is { Count: > 0 } units && units[_random.Next(units.Count)].sphereCollider is { } body && CameraManager.Get() is { } view
            ? view.GetCamera().WorldToScreen(body.Object.FromLocal(body.Center)).AsVector2() : Anywhere();

    void Swipe(Vector2 from, Vector2 to)
    {
        // The game runs between press, midpoint and end, so it sees a drag pass through the
        // middle. The release falls into the same step as the last movement.
        Input.Press(0, from);
        _stage.Run(_random.Next(1, 4));
        Input.Move(0, Vector2.Lerp(from, to, 0.5f));
        _stage.Run(_random.Next(1, 4));
        Input.Move(0, to);
        Input.Release(0, to);
        _stage.Run();
    }

    void Flick()
    {
        if (World.Find("FlickCollider") is { } face && World.Find<UiCamera>()?.Camera is { } camera && camera.WorldToScreen(face.Position).AsVector2() is var from)
            Swipe(from, from + new Vector2(_random.Next(-100, 100), _random.Next(-100, 100)));
    }

    void Minimise()
    {
        // No step runs between the two calls, so the game meets leaving and coming back at once.
        World.Pause(true);
        World.Pause(false);
        _stage.Run();
    }

    /// <summary>One of a side, all of it, or everybody in the same step.</summary>
    void Fell(eCharaType side)
    {
        var units = Battle.GetMemberList(side);
        // Three times in four a single unit falls, otherwise its whole side. Only the local list
        // is replaced, not the battle's own.
        if (units.Count > 0 && side != eCharaType.ALL && _random.Next(4) > 0)
            units = [units[_random.Next(units.Count)]];
        units.ForEach(static unit => unit.forceDead());
        _stage.Run();
    }

    void Afflict()
    {
        var units = Battle.GetMemberList(eCharaType.ALL);
        if (units.Count > 0 && units[_random.Next(units.Count)] is var unit)
            CharaBehavior.AttackOther(eDamageType.Force, unit, 1, 0, Afflictions[_random.Next(Afflictions.Length)].Bit());
        _stage.Run();
    }
}
