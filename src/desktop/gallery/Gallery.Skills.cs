/*
 * Turns each sample skill into an exhibit, and adds one that pages through the effect looks.
 * Practise loads the tables, prepares the skill's battle, opens its scene and starts a routine on
 * it. That routine waits for SampleSkill.IsReady, the same condition the exhibits use, so picture
 * frames and routine start from about the same point. UseAgainAndAgain repeats a skill, while
 * ShowLooks plays effects without requesting one.
 */
using System.Collections;
using System.Numerics;
using Veylorn.Engine;

namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>
    /// How long a page of looks stays. ShowLooks and the Moments of skill-looks both count with it,
    /// so they must change together: pictures fall on frames 82, 172, 262 and so on.
    /// </summary>
    const int PageFrames = 90;

    /// <summary>
    /// The order matters twice: ShowLooks uses the index as the column and the name as the end of
    /// the prefab path, and UseAgainAndAgain takes its count of rounds per cycle from the length.
    /// </summary>
    static readonly string[] Elements = ["Nml", "Fire", "Ice", "Poison", "Slow", "Dark"];

    static IEnumerable<Exhibit> Skills =>
    [
        .. SampleSkills.All.Select(static skill => new Exhibit($"skill-{(int)skill.Kind:D3}-{skill.Kind}", root => Practise(root, skill, UseAgainAndAgain(skill)))
            { IsReady = static () => SampleSkill.IsReady, Moments = MomentsOf(skill.Kind) }),
        new("skill-looks", static root => Practise(root, SampleSkills.All[0], ShowLooks()))
            { IsReady = static () => SampleSkill.IsReady, Moments = [.. EffectLooks.Words.Chunk(3).Select(static (_, page) => page * PageFrames + PageFrames - 8)] },
    ];

    /// <summary>Some kinds show only in what follows them.</summary>
    static int[] MomentsOf(SKILL_TYPE kind) => kind switch
    {
        SKILL_TYPE.GATHER_ENEMY => [24, 30, 56, 104],
        SKILL_TYPE.RS_ATTACK_DASH => [48, 54, 60, 72],
        SKILL_TYPE.MODE_COUNTER => [56, 92, 102, 118],
        _ => [36, 44, 56, 72],
    };

    static void Practise(SceneObject root, SampleSkill skill, IEnumerator show)
    {
        SampleBattle.LoadTables();
        // Set before the scene opens, so that each run starts from the same seed.
        BattleManager.Seed = 1;
        var scene = root.Add<GalleryScene>();
        scene.Open(skill.Enter());
        scene.StartRoutine(show);
    }

    /// <summary>Each time in another element.</summary>
    static IEnumerator UseAgainAndAgain(SampleSkill skill)
    {
        yield return Wait.For(static () => SampleSkill.IsReady);
        for (var round = 0; SampleSkill.IsReady; round++)
        {
            var user = skill.Arrange();
            // The first round of six has no flag and the others one bit each: 1 << 0 >> 1 is 0,
            // then come 1, 2, 4, 8 and 16, and round 6 is back at 0.
            user._param.effectFlag = (1 << round % Elements.Length) >> 1;
            yield return Wait.Seconds(0.5f);
            user.RequestSkill(1);
            // Prompts up to five times, 1.2 seconds apart, but stops as soon as the user is gone.
            // A round thus lasts at most 6.5 seconds.
            for (var second = 0; second < 5 && user; second++)
            {
                yield return Wait.Seconds(1.2f);
                skill.Prompt(user);
            }
        }
    }

    /// <summary>Three families at a time, each in a lane and in all elements, so timed that they are at their height together.</summary>
    static IEnumerator ShowLooks()
    {
        yield return Wait.For(static () => SampleSkill.IsReady);
        SampleSkills.All[0].Arrange();
        foreach (var page in EffectLooks.Words.Where(static word => !word.EndsWith("Line") && word != "makeArea").Chunk(3))
        {
            List<SceneObject?> shown = [];
            for (var frame = 0; frame < PageFrames; frame++)
            {
                // Each family starts early by its own run-up, so that all peak at frame 82 of the
                // page. A run-up of 56 starts at frame 26, one of 13 at 69 and one of 5 at 77.
                foreach (var (lane, word) in page.Index().Where(family => frame == PageFrames - 8 - FramesToHeight(family.Item)))
                    shown.AddRange(Elements.Select((element, column) => BattleEffectManager.Get()?.SetParticleSystem(true, $"Prefab/{word}_{element}",
                        GroundManager.GetPos(column, 2 - lane) + GroundManager._vOffsetEffect, Vector3.One, bSetTime: false)));
                yield return null;
            }
            // Clears the page before the next one begins. The list can hold nulls, since there may
            // have been no effect manager to ask.
            shown.ForEach(BattleEffectManager.Release);
        }

        static int FramesToHeight(string word) => word is "MagicFall" or "Thunderbolt_02" ? 56
            : word.StartsWith("SP_") || word.Contains("HT_Normal") || word.Contains("Bomb") ? 5 : 13;
    }
}
