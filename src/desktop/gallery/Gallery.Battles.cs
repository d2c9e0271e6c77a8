/*
 * Sample battles for the gallery, each with the frames at which it is photographed. An exhibit
 * loads the tables, sets a fixed seed and only then opens a battle in a new GalleryScene, so that
 * the same frames can show the same moments again. ShowBattle does this for a party; ShowStatuses
 * builds on it and starts a routine that gives each unit a status once all have come.
 */
using Veylorn.Engine;
using static Veylorn.ATTACK_FLAG;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>
    /// The moments count from the opening, as no exhibit here sets IsReady. Whoever changes a
    /// party, a wave or the seed may have to choose them anew.
    /// </summary>
    static readonly Exhibit[] Battles =
    [
        new("battle-small", root => ShowBattle(root, [Sword, Spear, Bow, Staff, Wand, Mace],
            [Wave(Enemy(90001, 0), Enemy(90003, 2), Enemy(90004, 1, wait: 1), Enemy(90005, 0, wait: 2)), BossWave(Enemy(90103, column: 1), Enemy(90002, 0, wait: 1))]))
            { Moments = [60, 200, 280, 360, 440, 520, 600, 700, 800] },
        new("battle-abilities", root =>
        {
            // The steps of ShowBattle are repeated here, as that enters with a party and not with
            // abilities.
            LoadTables();
            BattleManager.Seed = 1;
            root.Add<GalleryScene>().Open(EnterWithAbilities([1206, 1205, 1202, 1203, 1204],
                Wave(Enemy(90061, 1), Enemy(90001, 0)), BossWave(Enemy(90103, column: 1, hp: 600, attack: 30))));
        }) { Moments = [280, 340, 480, 600] },
        new("battle-weak-points", root =>
        {
            LoadTables();
            BattleManager.Seed = 1;
            // Three equal enemies, one each in lanes 0, 1 and 2.
            root.Add<GalleryScene>().Open(EnterWithAbilities([1303, 1305, 1034, 1039], Wave([.. Enumerable.Range(0, 3).Select(static lane => Enemy(90001, lane, hp: 3000, attack: 20))])));
        }) { Moments = [300, 540, 630, 720] },
        new("battle-large", root => ShowBattle(root, [Sword, Mace, Fist, Gun, Wand, Staff],
            [BossWave(Enemy(90110, 2, column: 1), Enemy(90006, 0), Enemy(90007, 3, wait: 1), Enemy(90008, 1, wait: 1))], ground: 4, isLarge: true))
            { Moments = [280, 400, 520, 640] },
        new("battle-statuses", static root => ShowStatuses(root, [BONE, MINIMUM, BLIND, SILENT, FREEZE, MAXIMUM, DOWN])) { Moments = [330, 380, 460] },
        new("battle-wounds", static root => ShowStatuses(root, [POISON, CRACKUP, HEAL_REVERSE, HEAL_CUT, SLOW, CURSE, DEATH_COUNT])) { Moments = [330, 380, 460] },
        new("battle-dragon", root => ShowBattle(root, [Sword, Spear, Bow, Staff], [BossWave(Enemy(90054, column: 1), Enemy(90046, 0), Enemy(90047, 2))]))
            { Moments = [340, 420, 500, 580, 660, 740] },
    ];

    /// <summary>Nobody answers the result here, so it ends in the message about the connection.</summary>
    static void ShowBattle(SceneObject root, int[] party, EnesetList[] waves, int ground = 1, bool isLarge = false)
    {
        // This comes before Enter, but the waves are arguments and were built by the caller
        // already.
        LoadTables();
        BattleManager.Seed = 1;
        root.Add<GalleryScene>().Open(Enter(party, waves, level: 10, ground, isLarge));
    }

    /// <summary>Every unit gets another status as soon as all are there.</summary>
    static void ShowStatuses(SceneObject root, ATTACK_FLAG[] statuses)
    {
        // Four of the party and three enemies make seven units, as many as each list has statuses.
        // Who changes one number must change the other, or the routine below waits on.
        ShowBattle(root, [Sword, Spear, Bow, Staff], [Wave(Enemy(90041, 0, hp: 900), Enemy(90043, 1, hp: 900), Enemy(90049, 2, hp: 900))]);
        // The routine runs on the sound player, as the battle may not be there yet.
        SoundManager.GetSePlayer().StartRoutine(Inflict());

        System.Collections.IEnumerator Inflict()
        {
            // Without a battle manager the count is null, which equals no number, so the wait goes
            // on.
            yield return Wait.For(() => BattleManager.Get()?.GetAllCharaList().Count(static unit => unit.CanBeFound) == statuses.Length);
            yield return Wait.Seconds(1);
            // Units and statuses are paired in the order of their lists. Curse and death count are
            // set by calls of their own; the others come as the status bit of a forced attack.
            foreach (var (unit, status) in BattleManager.Get()!.GetAllCharaList().Zip(statuses))
                if (status == CURSE)
                    unit._charaStatus.SetCurse(null, 5, 100, 0);
                else if (status == DEATH_COUNT)
                    unit._charaStatus.SetDeathCount(null, Constants.DEATH_TIME, 0, forceEffect: true);
                else
                    CharaBehavior.AttackOther(eDamageType.Force, unit, 1, 0, status.Bit());
        }
    }
}
