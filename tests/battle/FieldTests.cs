/*
 * Checks the battlefield: its grid and camera, the starting cells of a party, temporary changes of
 * ground, and the motions of the bodies. The tests of the grid and of ground changes enter a
 * battle and then question GroundManager, whose state belongs to the running battle. Starting
 * cells and motion clips are examined without entering one.
 */
using System.Numerics;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public sealed class FieldTests : BattleTest
{
    [Theory]
    [InlineData(false, 6, 3, 3)]
    [InlineData(true, 8, 5, 5)]
    public void TheGridHasItsCellsAndTheCameraSeesThemAll(bool isLarge, int columns, int lanes, int front)
    {
        Open(Enter([Sword], [Wave(Enemy())], isLarge: isLarge));
        // A cell is 1.5 wide and deep, so 6 columns by 3 lanes measure 9 by 4.5.
        var (length, depth) = (columns * 1.5f, lanes * 1.5f);

        // Columns are held to one beyond the grid and lanes to the grid itself: with 6 by 3 cells
        // the far limit is x 9.75, z 3.75, and the near one below is x -0.75, z 0.75.
        Assert.Equal(new Vector3(length + 0.75f, 0, depth - 0.75f), GroundManager.GetPos(99, 99));
        Assert.Equal(new Vector3(-0.75f, 0, 0.75f), GroundManager.GetPos(-9, -9));
        // A point snaps to the middle of its cell and loses its height: 2.9 / 1.5 falls in column
        // 1, middle 2.25, and 3.1 / 1.5 in lane 2, middle 3.75.
        Assert.Equal(new Vector3(2.25f, 0, 3.75f), GroundManager.GetGroundPos(new(2.9f, 1, 3.1f)));
        Assert.Equal((false, true), (GroundManager.isPlayerArea(front - 1, 1), GroundManager.isPlayerArea(front, 1)));
        // The edge itself still counts as inside; a hundredth beyond it doesn't.
        Assert.Equal((false, true), (GroundManager.isEnemyOutbound(new(length, 0, 1)), GroundManager.isEnemyOutbound(new(length + 0.01f, 0, 1))));
        foreach (var width in (int[])[960, 1136])
        {
            Screen.Resize(width, 640);
            Stage.Run();
            foreach (var corner in (Vector3[])[default, new(length, 0, 0), new(0, 0, depth), new(length, 0, depth)])
            {
                // Besides being on screen, a corner must stay more than 70 from the top and bottom
                // of the 640 high picture.
                var seen = CameraManager.Get()!.GetCamera().WorldToScreen(corner);
                Assert.True(seen.X > 0 && seen.X < width && seen.Y is > 70 and < 570, $"{corner} is at {seen}");
            }
        }
    }

    [Theory]
    [InlineData(3, new[] { JOB_TYPE.WARRIOR, JOB_TYPE.SHIELD, JOB_TYPE.HEALER, JOB_TYPE.ARCHERY }, "3,1 3,2 4,1 5,1")]
    [InlineData(3, new[] { JOB_TYPE.HEALER, JOB_TYPE.HEALER, JOB_TYPE.HEALER, JOB_TYPE.HEALER }, "4,1 4,0 4,2 3,0")]
    [InlineData(5, new[] { JOB_TYPE.ARCHERY, JOB_TYPE.WARRIOR, JOB_TYPE.WARRIOR }, "5,2 3,2 3,3")]
    public void ThePartyStandsByJobs(int lanes, JOB_TYPE[] jobs, string places)
    {
        // One StartCells serves the whole party, because each place depends on those already
        // given: the fourth healer finds column 4 full in its three lanes and moves to 3,0.
        var cells = new StartCells(3, lanes);

        Assert.Equal(places, string.Join(' ', jobs.Select(job => cells.GetGenerateStartPos(job, 0)).Select(static cell => $"{cell.X},{cell.Z}")));
    }

    [Theory]
    [InlineData(3, false, false, 1)]
    [InlineData(3, false, true, 11)]
    [InlineData(0, false, false, 11)]
    [InlineData(0, true, false, 1)]
    public void AChangedFieldReturnsWithItsTimeOrItsMakersFall(float seconds, bool endsWithUnit, bool overwrites, int after)
    {
        // The second member keeps the party standing when the first falls, so that time can still
        // pass afterwards.
        Start([Sword, Staff], Wave(Enemy(wait: 600)));
        GroundManager.RequestAssetBundle(11);
        // The change below is asked for only once the files of ground 11 are there.
        Stage.WaitUntil(static () => !AssetBundleManager.Get().isLoadRequestFile(), 100 * Patience);

        // An unknown ground is refused, and the refusal must not block the valid change that
        // follows.
        Assert.False(GroundManager.Get()!.startChangeField(eFieldChangePattern.kStar, 4711, seconds, default, default, Party[0], endsWithUnit, overwrites));
        Assert.True(GroundManager.Get()!.startChangeField(eFieldChangePattern.kStar, 11, seconds, default, default, Party[0], endsWithUnit, overwrites));
        // The snow comes and goes with its picture, not when the change is over.
        Assert.Equal((11, true), (GroundManager.GetStageNo(), (bool)World.Find("BG_Snow")));
        Play(2.5f);
        Party[0]._param.hp = 0;
        // After 2.5 seconds the 3 second change has half a second left, while the one bound to its
        // maker ends by the fall. Where the ground should stay, this holds at once, so the check
        // is repeated after 3 more seconds.
        Stage.WaitUntil(() => GroundManager.GetStageNo() == after).Run();
        Assert.Equal(after == 11, (bool)World.Find("BG_Snow"));
        Play(3);

        Assert.Equal((after, after == 11), (GroundManager.GetStageNo(), (bool)World.Find("BG_Snow")));
    }

    [Theory]
    [InlineData("", 12)]
    [InlineData("BG_Nowhere", 1)]
    public void AGroundNeedsNoPictureButTheEffectThatItNames(string effect, int after)
    {
        Start([Sword], Wave(Enemy(wait: 600)));
        // An empty name asks for no effect and the ground changes; a name that can't be found
        // refuses the change and leaves ground 1.
        DataManager.battleinfo.get(12)!.effect_s = effect;

        Assert.Equal(after == 12, GroundManager.Get()!.startChangeField(eFieldChangePattern.kStar, 12, 0, default, default, Party[0], false, false));
        Play(2.5f);

        Assert.Equal(after, GroundManager.GetStageNo());
    }

    [Fact]
    public void AGroundWithoutAPictureIsBlackAtAnyTint()
    {
        Start([Sword], Wave(Enemy(wait: 600)));
        GroundManager.Get()!.startChangeField(eFieldChangePattern.kStarR, 12, 0, default, default, Party[0], false, false);

        GroundManager.Get()!.ChangeBGColor(Color.White);

        var paint = World.Find("FieldChange")!.Get<MeshRenderer>()!.Material!;
        // The black is in the texture's single opaque pixel, and black multiplied by any tint
        // stays black.
        Assert.Equal([0, 0, 0, 255], paint.MainTexture?.Pixels);
    }

    [Fact]
    public void EveryBodyHasEveryMotionAndEachBlowItsMoment()
    {
        string[] blows = ["atk", "atk2", "shot", "shot2", "skill", "flurry", "cast", "leap"];
        string[] others = ["wait", "wait_warn", "walk", "walk_warn", "guard", "stun", "collision", "dmg_s", "dmg_l", "death", "win", "charge", "appear", "escape"];

        Assert.All(from body in DataManager.motionlist.charaMotion! from name in blows.Concat(others) select (body._boneType, name), motion =>
        {
            var clip = Resources.Load<Clip>($"Motion/{motion._boneType}_l/l_{motion.name}")!;
            // A blow must have its action more than 0.2 seconds from either end of the clip; the
            // other motions must have none in that span.
            Assert.Equal(blows.Contains(motion.name), clip.Events.Any(one => one.Method == "ExecActionEvent" && one.Time > 0.2f && one.Time < clip.Length - 0.2f));
        });
    }
}
