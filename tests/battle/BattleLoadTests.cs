/*
 * Runs sample battles to check what they load, allocate and leave behind: missing models and
 * clips, a weapon worn as a skin, enemy models of long battles, steady frames and memory after the
 * end. The tests change tables or loaders first, so that loading meets the change, then enter
 * through Start or Open and advance the stage with WaitUntil, Play or PlayOut.
 */
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

/// <summary>What a battle takes of files and memory, and what it does without them.</summary>
public sealed class BattleLoadTests : BattleTest
{
    [Fact]
    public void WithoutItsBodyOrClipsAnEnemyFightsAsASkeleton()
    {
        var enemy = DataManager.chara.get(90001)!;
        var models = Artwork.Models;
        // Only paths with this enemy's model name fail; the rest go to the loader kept in models.
        // The base class puts the loaders back in Dispose.
        Artwork.Models = path => path.Contains(enemy.model_name) ? null : models(path);
        DataManager.motionlist.Get(enemy.motionid)!._atk = "nothing";
        Log.Written += Forgive;
        try
        {
            Start([Sword], Wave(Enemy(hp: 200)));
            Stage.WaitUntil(static () => Enemies.Count > 0, Patience);
            Assert.NotNull(Enemies[0].Object.GetBelow<SkinRenderer>());
            Assert.Equal(eBattleResult.kWin, PlayOut());
        }
        finally
        {
            Log.Written -= Forgive;
        }

        // Runs at each log message and keeps just the errors that mention an exception, so the
        // missing files alone don't count.
        void Forgive(string message, string detail) => Stage.Errors.RemoveAll(static error => !error.Contains("Exception"));
    }

    [Fact]
    public void AWeaponInASkinStillBringsTheClipOfItsAbility()
    {
        var scene = Enter([Sword], [Wave(Enemy())]);
        var (card, weapon) = (DataManager.user.player!.card![0], DataManager.weapon.get(12)!);
        var ability = DataManager.skill.get(weapon.skill)!;
        (ability.ability, ability.str0) = (ABILITY_TYPE.SuperCritical, "flurry");
        (card.skin_id, card.weaponid) = (card.weaponid, weapon.id);

        Open(scene);

        Assert.Equal("r_flurry", Party[0].AnimFileData!.getAnimationFilename("SuperCritical0"));
        Assert.NotNull(AssetBundleManager.Get().GetObject<SceneObject>(DataManager.weapon.get(card.skin_id)!.model));
    }

    [Fact]
    public void ALongBattleHoldsTheEnemiesOfTenWavesAtATime()
    {
        int[] kinds = [90001, 90006, 90005];
        // Integer division gives waves 0 to 9 the first kind, 10 to 19 the second, and wave 20 the
        // third.
        Start([Sword, Spear, Bow], [.. Enumerable.Range(0, 21).Select(wave => Wave(Enemy(kinds[wave / 10], hp: 10)))]);
        Stage.Pace = TimeSpan.FromTicks(1);

        foreach (var (block, kind) in kinds.Index())
        {
            Stage.WaitUntil(() => EnemyManager.Get()!.nNowWave == block * 10 && Enemies.Count > 0, 300);
            Assert.Equal([kind], kinds.Where(static cid => AssetBundleManager.Get().GetObject<SceneObject>(DataManager.chara.get(cid)!.model_name)));
            Assert.True(InterfaceManager.Get()!.IsEnableInputTouch());
        }
        Assert.Equal(eBattleResult.kWin, PlayOut());
    }

    [Fact]
    public void AFrameInWhichNothingAppearsAllocatesNothing()
    {
        Start([Sword, Spear, Bow, Staff], Wave(Enemy(wait: 600)));
        // Lets the entry's own allocations pass before frames are counted.
        Play(20);

        Assert.Equal(0, Allocations.OfFrames(300));
    }

    [Fact]
    public void ABattleThatIsOverIsLetGo()
    {
        var first = Fight();
        Fight();

        AppInit.CleanupMemory();

        Assert.False(first.IsAlive);

        // The battle is touched only in here, so no local of the test keeps it alive when memory
        // is cleaned.
        WeakReference Fight()
        {
            Start([Sword, Bow], Wave(Enemy(hp: 30)));
            PlayOut();
            return new(Battle);
        }
    }
}
