/*
 * Plays touches on the battlefield and checks what they select, order and mark. Tests begin with
 * StartCalm, or with Start where a foe has to come near, then turn world points into screen points
 * with OnScreen and pass these to Stage.TapAt or to Drag, which runs frames between press, move
 * and release. Outcomes are read from Selected, CellOf, _isMoveReq and the names that Stage.Sees
 * finds. Selection carries over from one tap to the next within a test, so the order of the
 * touches matters.
 */
using System.Numerics;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public class FieldTouchTests : HudTest
{
    [Fact]
    public void A_click_selects_a_unit_and_a_drag_or_a_second_click_moves_it()
    {
        StartCalm(Sword, Bow);
        var archer = Party[1];
        var home = CellOf(archer);

        // The frames after the tap give a wrongly issued move order time to show, as the archer
        // must still stand in his home cell.
        Stage.TapAt(OnScreen(archer)).Run(20);
        Assert.Equal((archer, home), (Selected, CellOf(archer)));

        Drag(OnScreen(archer), OnScreen(GroundManager.GetPos(4, 2)));
        Assert.True(Stage.Sees("Destination"));
        // Both conditions must hold in the same check, so reaching the cell while the mark is
        // still shown doesn't end the wait.
        Stage.WaitUntil(() => CellOf(archer) == (4, 2) && !Stage.Sees("Destination"));

        // The archer is still selected here, which is why a plain tap on the ground is enough to
        // send him on.
        Stage.TapAt(OnScreen(GroundManager.GetPos(5, 2)));
        Stage.WaitUntil(() => CellOf(archer) == (5, 2));
    }

    [Fact]
    public void A_goal_in_the_enemies_half_is_marked_until_it_is_reached()
    {
        StartCalm(Sword, Bow);
        var home = CellOf(Party[0]);

        // The first wait shows that the unit does reach column 1. The second shows that it doesn't
        // stay there but comes back to column 2 of its row.
        Drag(OnScreen(Party[0]), OnScreen(GroundManager.GetPos(1, home.Item2)));
        Stage.WaitUntil(() => CellOf(Party[0]) == (1, home.Item2)).WaitUntil(() => CellOf(Party[0]) == (2, home.Item2));

        Assert.False(Stage.Sees("Destination"));
    }

    [Fact]
    public void A_drag_that_ends_on_a_control_is_called_off()
    {
        StartCalm(Sword, Bow);
        // The position of a control is measured from the middle of the screen in interface units.
        // Dividing by UnitsPerPixel gives pixels, and half the screen size moves the origin to the
        // corner that touches count from.
        var face = Stage.Reachable().First(static control => control.Object.Name == "FlickCollider").At;

        Drag(OnScreen(Party[0]), Screen.Size / 2 + face / Input.UnitsPerPixel);

        Assert.False(Party[0]._isMoveReq || Stage.Sees("Destination"));
    }

    [Fact]
    public void A_tap_beyond_the_end_line_orders_nothing()
    {
        StartCalm(Sword, Bow);
        Stage.TapAt(OnScreen(Party[1])).Run(20);

        // The archer was selected by the tap before, so this one would give him a move order if
        // the point counted as part of the field.
        Stage.TapAt(OnScreen(new Vector3(9.3f, 0, 0.75f))).Run();

        Assert.False(Party[1]._isMoveReq || Stage.Sees("Destination"));
    }

    [Fact]
    public void A_drag_goes_on_after_a_cut_in()
    {
        StartCalm(Sword, Bow);
        var goal = OnScreen(GroundManager.GetPos(4, 2));
        // The steps of Drag are written out because the cut-in has to fall between press and
        // release, with the finger still down.
        Input.Press(0, OnScreen(Party[1]));
        Stage.Run();
        Input.Move(0, OnScreen(GroundManager.GetPos(4, 1)));
        Stage.Run(2);
        Hub._panelBattleGUI.YieldToCutIn(true);
        Stage.Run(5);
        Hub._panelBattleGUI.YieldToCutIn(false);
        Stage.Run();
        // The move after the cut-in must still be followed. TargetField is checked before the
        // release, as it tells that the drag is alive and not started anew.
        Input.Move(0, goal);
        Stage.Run(2);
        Assert.True(Stage.Sees("TargetField"));

        Input.Release(0, goal);
        Stage.WaitUntil(() => CellOf(Party[1]) == (4, 2));
    }

    [Fact]
    public void A_called_brother_and_his_sister_take_turns_in_the_lead()
    {
        const int Sister = 1322, Brother = 1391;
        StartCalm(Sister, Bow);
        // Elements are passed as a mask with one bit each, so shifting 1 by the element's number
        // makes a red orb. It pays for the skill that calls the brother.
        Mana.ProduceManaForce(1 << (int)ELEMENT_TYPE.RED, false);
        Stage.Run(2).TapAt(OnScreen(Party[0])).Run(2).Tap("Skill");
        // The brother isn't in the starting party. He can be tapped once he is listed, can be
        // found and has no _exBehavior left.
        Stage.WaitUntil(static () => Party.Exists(static unit => unit is { _param.cid: Brother, CanBeFound: true, _exBehavior: null }), 20);
        var (sister, brother) = (Party[0], Party.Find(static unit => unit._param.cid == Brother)!);

        // Clearing the selection makes the loop in TapUntilSelected tap at least once, even if the
        // skill had left the brother selected.
        Hub._dragMarker.UnselectCharacter();
        TapUntilSelected(brother);
        Assert.Equal(("×　1", true), (Stage.TextOf("_manaNumLabel"), sister._isSubCharacter));
        TapUntilSelected(sister);
        Assert.True(brother._isSubCharacter);

        // They stand close together, so the first tap may meet the other one.
        void TapUntilSelected(CharaBehavior unit)
        {
            // Stops as soon as the right unit is selected and gives up after three taps, so a unit
            // that can't be selected fails the assertion below instead of looping on.
            for (var i = 0; i < 3 && Selected != unit; i++)
                Stage.TapAt(OnScreen(unit)).Run(20);
            Assert.Equal(unit, Selected);
        }
    }

    [Theory]
    [InlineData(DragMarker.ePlayerSwapMode.kUse, true)]
    [InlineData(DragMarker.ePlayerSwapMode.kNoUse, false)]
    public void A_drag_onto_a_fellow_swaps_places_unless_the_settings_say_no(DragMarker.ePlayerSwapMode mode, bool swaps)
    {
        StartCalm(Sword, Bow);
        // The choice is made through the pause menu like a player would, and the last assertion
        // reads it back from the stored setting.
        Stage.Tap("Pause").Tap("設定").Tap(mode == DragMarker.ePlayerSwapMode.kUse ? "交換位置" : "不交換位置").Tap("OK").Tap("繼續").Run(10);
        var (first, second) = (CellOf(Party[0]), CellOf(Party[1]));

        Drag(OnScreen(Party[0]), OnScreen(Party[1]));

        // Nothing else has touched the second unit, so a move request on it can come only from the
        // swap.
        Assert.Equal(swaps, Party[1]._isMoveReq);
        if (swaps)
            Stage.WaitUntil(() => (CellOf(Party[0]), CellOf(Party[1])) == (second, first));
        Assert.Equal(mode, DragMarker.loadBattleSetting());
    }

    [Fact]
    public void A_drag_onto_an_enemy_sends_the_unit_against_it()
    {
        Start([Sword], Wave(Enemy(lane: 2, hp: 5000, attack: 1)));
        // The list pattern also demands that there is exactly one enemy, so Enemies[0] can be used
        // below.
        Stage.WaitUntil(static () => Enemies is [{ Position.X: > 1 }], 20);
        var start = Party[0].Position.X;

        Drag(OnScreen(Party[0]), OnScreen(Enemies[0]));

        Assert.True(Stage.Sees("TargetCursor"));
        // Enemies stand towards lower X. The unit has to walk more than one unit that way and to
        // have hurt its target, so a mere walk isn't enough.
        Stage.WaitUntil(() => Party[0].Position.X < start - 1 && Enemies[0]._param.hpRate < 1, 10);
    }

    [Fact]
    public void An_enemy_before_a_fellow_is_struck_at_first_and_the_fellow_selected_by_the_next_touch()
    {
        Start([Sword, Bow], Wave(Enemy(lane: 2, hp: 5000, attack: 1)));
        Stage.WaitUntil(static () => Enemies is [{ Position.X: > 1 }], 20);
        var (swordsman, archer, enemy) = (Party[0], Party[1], Enemies[0]);
        Stage.TapAt(OnScreen(swordsman)).Run();
        // Half a unit from the archer towards lower Z, so that one point on the screen can mean
        // either of the two.
        enemy.Position = archer.Position - new Vector3(0, 0, 0.5f);

        // The same tap is made twice. The first gives the swordsman his target and keeps him
        // selected; with the target set, the second goes to the archer instead.
        Stage.TapAt(OnScreen(enemy));
        Assert.Equal((swordsman, enemy), (Selected, swordsman._enemyTarget));

        Stage.TapAt(OnScreen(enemy));
        Assert.Equal(archer, Selected);
    }

    [Fact]
    public void The_face_leafs_through_the_party_and_a_press_on_a_control_never_reaches_the_field()
    {
        StartCalm(Sword, Bow, Staff);

        Stage.Drag("FlickCollider", 30, 200);
        Assert.Equal((Party[0], false), (Selected, Party[0]._isMoveReq));
        Stage.Drag("FlickCollider", 40, 0);
        Assert.Same(Party[1], Selected);
        // Flicks wrap around: from the second unit the first goes back to unit one and the next on
        // to unit three, the last of the party.
        Stage.Drag("FlickCollider", -40, 0).Drag("FlickCollider", -40, 0);
        Assert.Same(Party[2], Selected);

        Stage.Tap("FlickCollider");
        Assert.True(Battle.isGamePaused);
        // The third unit was selected before the pause, so this tap both chooses the first one and
        // ends the pause.
        Stage.Tap("Panel_pauseSelect");
        Assert.Equal((Party[0], false), (Selected, Battle.isGamePaused));
    }

    [Fact]
    public void A_selected_swordsman_shows_a_circle_and_an_archer_a_lane()
    {
        StartCalm(Sword, Bow);
        foreach (var (unit, width) in new[] { (Party[0], 3.6f), (Party[1], 9) })
        {
            Stage.TapAt(OnScreen(unit)).WaitUntil(() => Stage.Sees(CharaMarker.RangeMark));
            Assert.Equal(width, World.Find(CharaMarker.RangeMark)!.Scale.X, 0.01f);
        }

        // A minimum of 30 leaves 30 percent of the circle, so its width falls from 3.6 to 1.08.
        Party[0]._charaStatus.SetMinimum(null, 30, 0);
        Play(2);
        Stage.TapAt(OnScreen(Party[0])).WaitUntil(() => Stage.Sees(CharaMarker.RangeMark));
        Assert.Equal(3.6f * 0.3f, World.Find(CharaMarker.RangeMark)!.Scale.X, 0.01f);
    }

    /// <summary>
    /// After the kind come skillparam2 and skillparam4, then the expected mark: its offset from the
    /// unit along X, its width along X and its depth along Z. The first two rows show that a shot's
    /// depth follows skillparam4 but doesn't shrink with it below 1.5: 0.5 gives 1.5, and 3 gives
    /// 3.
    /// </summary>
    [Theory]
    [InlineData(SKILL_TYPE.SHOOT_NORMAL, 0, 0.5f, -3.75f, 9, 1.5f)]
    [InlineData(SKILL_TYPE.SHOOT_NORMAL, 0, 3, -3.75f, 9, 3)]
    [InlineData(SKILL_TYPE.ATTACK_DASH, -2, 0, 1.75f, 3.5f, 1.5f)]
    [InlineData(SKILL_TYPE.ATTACK_AREA, 2, 1, -1, 4, 4)]
    [InlineData(SKILL_TYPE.DAMAGE_AREA, 301510, 0, -1, 3, 1.5f)]
    [InlineData(SKILL_TYPE.SET_AREA, 1220, 0, -2, 2.4f, 2.4f)]
    public void A_skill_shows_what_it_would_hit(SKILL_TYPE kind, float second, float fourth, float offset, float width, float depth)
    {
        Start([Sword], Wave(Enemy(wait: 60)));
        Play(3);
        var skill = bhSkillUtil.initializeSkillUtil(kind)!;
        (skill.SkillType, skill.skillparam2, skill.skillparam4) = (kind, second, fourth);

        Party[0]._marker!.ShowSkill(skill);

        var mark = World.Find(CharaMarker.RangeMark)!;
        // Offset, width and depth are packed into one vector each, so a single distance checks the
        // three of them with a shared tolerance of 0.01.
        Assert.InRange(Vector3.Distance(new(offset, width, depth), new(mark.Position.X - Party[0].Position.X, mark.Scale.X, mark.Scale.Z)), 0, 0.01f);
    }
}
