/*
 * Deals the ability kinds out to five party members and three enemies with random parameters, then
 * plays up to a minute of battle and checks each second that the units' stats are still finite
 * numbers. RowOf makes the rows, which go into the skill table and into the characters' skill
 * lists before the battle opens. One Random, started from the test's seed, makes all the choices
 * here, so an added or moved draw changes what every seed plays.
 */
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public sealed class RandomAbilityTests : BattleTest
{
    /// <summary>
    /// Eight hands of 31 hold 248 kinds. Zip would silently drop a ninth hand, so more kinds than
    /// that need a larger number here.
    /// </summary>
    const int Seeds = 8, RowsForAUnit = 31;
    // Larger ones multiply up to the overflow, which the battle reports as an error.
    static readonly float[] Values = [0, 0, 0, 1, 1, 1, -1, 2, 3, 0.5f, 0.1f, -0.3f, 1.2f, 0.9f, 1.5f, 5];

    public static TheoryData<int> AllSeeds => [.. Enumerable.Range(1, Seeds)];

    /// <summary>Eight units share all the kinds; each seed deals them anew, with other values.</summary>
    [Theory, MemberData(nameof(AllSeeds))]
    public void EveryKindWithAnyValuesKeepsTheBattleSound(int seed)
    {
        var random = new Random(seed);
        var kinds = Enum.GetValues<ABILITY_TYPE>();
        random.Shuffle(kinds);
        // The arrays fix the rows. They are read twice below, and a lazy query would draw new
        // values each time.
        var hands = kinds.Chunk(RowsForAUnit).Select(hand => hand.Select(kind => RowOf(kind, random)).ToArray()).ToArray();
        DataManager.skill.FromJSONDictionary(new() { ["skilllist"] = hands.SelectMany(hand => hand).ToList<object?>() });
        int[] cids = [Sword, Bow, Wand, Staff, Spear, 90001, 90005, 90007];
        foreach (var (cid, hand) in cids.Zip(hands))
            DataManager.chara.get(cid)!.skillid = [DataManager.chara.get(cid)!.skillid[0], .. hand.Select(row => (int)row["skillid"]!)];

        BattleManager.Seed = seed;
        // A function, so that each of the two waves gets enemy entries of its own.
        var foes = () => cids[5..].Select((cid, lane) => Enemy(cid, lane, hp: 400)).ToArray();
        Open(EnterWithAbilities(cids[..5], Wave(foes()), BossWave(foes())));
        // Without this the test could pass with the rows never having reached the party.
        Assert.All(Party, unit => Assert.True(unit._param._listSkill.Length >= RowsForAUnit - 1));
        for (var second = 0; second < 60 && Battle.battleSeq == eBattleSeq.Battle; second++)
        {
            // If the unit drawn is dead, inactive or busy with a skill, this turn passes without
            // one.
            if (second % 3 == 0 && Party[random.Next(Party.Count)] is { IsAlive: true, _isActive: true, _bSkillAction: false } user)
                PlayerManager.Get()!.ExecSkill(user, false);
            Play(1);
            Assert.All(Battle.GetAllCharaList(), unit => Assert.True(float.IsFinite(SumOfStats(unit)), $"{unit._param.cid} after {second} s"));
        }
    }

    /// <summary>
    /// One sum is enough, since an infinite or NaN part can never add up to a finite number.
    /// </summary>
    static float SumOfStats(CharaBehavior unit) =>
        unit.Position.Length() + unit._param.hpRate + unit._param.GetAbilityAtkSpeedRate() + unit._param.GetAbilityWalkSpeed(unit._type)
        + unit._param.GetAbilityAttack(unit._type, null, true, eDamageType.Normal) + unit._param.GetAbilityDefence(unit._type, null, true, eDamageType.Normal);

    static Dictionary<string, object?> RowOf(ABILITY_TYPE kind, Random random)
    {
        var row = new Dictionary<string, object?>
        {
            ["skillid"] = 5000 + (int)kind, ["ability"] = (int)kind, ["iParam0"] = random.Next(3) * random.Next(32), ["iParam1"] = random.Next(2) * random.Next(32),
            ["flag0_0"] = kind == ABILITY_TYPE.FlagAbsorb || random.Next(2) == 0 ? 1 << random.Next(31) : 0,
            ["str0"] = kind is ABILITY_TYPE.AutoSkill or ABILITY_TYPE.SAutoMotionSkill ? "1201" : kind == ABILITY_TYPE.StPartyAbility ? "5008" : "",
        };
        // Ten draws are made for every kind, even where fixed values replace some of them below,
        // so those exceptions do not shift the later draws.
        for (var i = 0; i < 10; i++)
            row["param" + i] = Values[random.Next(Values.Length)];
        // Rows that the game reports as unsound, or that name a character, would only fail the test by their log line.
        foreach (var (key, value) in kind switch
        {
            ABILITY_TYPE.BuddyKillUp => [("param5", 1), ("param6", -1)],
            ABILITY_TYPE.DamagedUpPlus => [("param1", 100)],
            ABILITY_TYPE.Division => [("param0", -1), ("param1", 2), ("param2", 1)],
            _ => ((string, int)[])[],
        })
            row[key] = value;
        return row;
    }
}
