/*
 * Tries skills as the characters and enemies of the game data carry them, in battles with waves of
 * enemies rather than on the practice field. The tests about one character go through Meet, which
 * drops its first skill and puts a foe two units before it; the others build their battle with
 * Start or Open. Damage is read as the HP a foe has lost between two moments, so the place where
 * HP is stored decides what counts.
 */
using Veylorn.Desktop;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

public class WorldSkillTests : BattleTest
{
    /// <summary>The characters whose skills leave things on the field, wait for a tap or run as a pattern.</summary>
    [Theory, InlineData(1301), InlineData(1305), InlineData(1309), InlineData(1313), InlineData(1317), InlineData(1320)]
    public void A_party_of_specialists_fights_with_its_skills(int first)
    {
        // Range takes four ids from first on, 1301 to 1304 for the first row. The last row starts
        // at 1320 and reaches 1323, so 1320 is tried twice.
        Start([.. Enumerable.Range(first, 4)], Wave(Enemy(90071, 0, hp: 300), Enemy(90072, 1, hp: 300), Enemy(90001, 2, hp: 300)));
        Stage.WaitUntil(static () => Enemies.Count == 3, Patience);
        // The copy lets units join or leave Party during Play without breaking the loop.
        foreach (var member in Party.ToList())
        {
            member.RequestSkill(1);
            Play(2);
            SampleSkill.Touch(member);
        }
        Play(12);
        // A win may leave no foe to look at, and Exists is false for an empty list, so the win
        // counts by itself.
        Assert.True(Battle._kBattleResult == eBattleResult.kWin || Enemies.Exists(static foe => foe._param.hp < foe._param.hpMax));
    }

    [Theory]
    [InlineData(90041, ATTACK_FLAG.POISON), InlineData(90042, ATTACK_FLAG.FREEZE), InlineData(90043, ATTACK_FLAG.DOWN), InlineData(90049, ATTACK_FLAG.SLOW)]
    [InlineData(90050, ATTACK_FLAG.BLIND), InlineData(90051, ATTACK_FLAG.BONE), InlineData(90052, ATTACK_FLAG.SILENT), InlineData(90053, ATTACK_FLAG.MINIMUM)]
    [InlineData(90055, ATTACK_FLAG.CRACKUP), InlineData(90056, ATTACK_FLAG.MAXIMUM), InlineData(90057, ATTACK_FLAG.HEAL_REVERSE)]
    [InlineData(90058, ATTACK_FLAG.HEAL_CUT), InlineData(90059, ATTACK_FLAG.DEATH_COUNT), InlineData(90060, ATTACK_FLAG.CURSE)]
    public void Every_bad_status_comes_from_an_enemy_of_some_quest(int foe, ATTACK_FLAG status)
    {
        // Searched as plain text, so the space after the colon and the comma after the id must
        // stay as they are in the file.
        Assert.Contains($"\"eneid\": {foe},", File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "world", "play", "battles.json")));
        Start([Sword, Spear, Mace], Wave([.. Enumerable.Range(0, foe == 90053 ? 1 : 3).Select(lane => Enemy(foe, lane, hp: 100000, attack: 1))]));
        Stage.WaitUntil(static () => Enemies.Count > 0, Patience);
        // Some keep their worst for the second half.
        Enemies[0]._param.hp /= 3;
        AutoCtrlManager.enableAutoCtrl = true;

        Stage.WaitUntil(() => Party.Exists(unit => Suffers(unit._charaStatus)), 120);

        // The death count has a flag of its own; the other statuses are looked up by their bit.
        bool Suffers(CharaStatus one) => status == ATTACK_FLAG.DEATH_COUNT ? one.isDeathCount : one.isBadState(status.Bit());
    }

    [Fact]
    public void The_captain_strikes_whom_she_passes_on_her_way_out_and_again_on_her_way_home()
    {
        var (captain, foe) = Meet(1034);
        var (home, hp) = (captain.Position, foe._param.hp);
        foe.Position = home with { X = home.X - 2.2f };
        foe._charaStatus.SetStop(null, 10, 0, true);

        captain.RequestSkill(1);
        // Here she is 1.5 beyond the foe, so the loss read next comes from the way out alone. If
        // that is 600 with a skillAtk of 500, the whole must exceed 1100.
        Stage.WaitUntil(() => captain.Position.X < foe.Position.X - 1.5f, 5);
        var once = hp - foe._param.hp;
        Stage.WaitUntil(() => !captain._bSkillAction, 5);

        Assert.True(once > captain._param.skillAtk);
        Assert.True(hp - foe._param.hp > once + captain._param.skillAtk);
        Assert.Equal(home.X, captain.Position.X, 0.8f);
    }

    [Fact]
    public void The_watchman_answers_blows_for_eight_seconds()
    {
        var (watchman, foe) = Meet(1039);
        Stage.WaitUntil(() => watchman._param.hp < watchman._param.hpMax, 30);
        watchman.RequestSkill(1);
        Stage.WaitUntil(() => watchman._bSkillAction, 5);
        var hp = foe._param.hp;

        // Still active after 7.5 seconds and over within 2 more, which brackets the eight.
        Play(7.5f);
        Assert.True(watchman._bSkillAction);
        Assert.True(hp - foe._param.hp >= 2 * 2 * watchman._param.skillAtk);
        Stage.WaitUntil(() => !watchman._bSkillAction, 2);
    }

    [Fact]
    public void The_cloud_grows_until_it_is_full_and_is_spent_on_the_greater_storm()
    {
        var (owner, foe) = Meet(1318);
        foe._charaStatus.SetStop(null, 100, 0, true);
        var usual = Storm();
        Stage.WaitUntil(() => owner._param.isSSkillGaugeFull, 60);

        Assert.True(Storm() > 1.5f * usual);
        Assert.False(owner._param.isSSkillGaugeFull);

        // Counts the whole loss of the foe in 13 seconds, ordinary blows included, so both uses
        // are measured over the same span. A usual 2000 asks for more than 3000 from the full
        // gauge.
        int Storm()
        {
            var hp = foe._param.hp;
            owner.RequestSkill(1);
            Play(13);
            return hp - foe._param.hp;
        }
    }

    (CharaBehavior Member, CharaBehavior Foe) Meet(int cid)
    {
        var scene = Enter([cid], [Wave(Enemy(90001, hp: 100000, attack: 20))]);
        // Has to come before Open, so that the battle starts with the changed card. Skip(1) turns
        // ids [a, b] into [b].
        DataManager.user.player!.card![0].skillid = [.. DataManager.chara.get(cid)!.skillid.Skip(1)];
        Open(scene);
        Stage.WaitUntil(static () => Enemies is [{ CanBeFound: true }], Patience);
        var member = Party.Find(unit => unit._param.cid == cid)!;
        Enemies[0].Position = member.Position with { X = member.Position.X - 2 };
        return (member, Enemies[0]);
    }

    [Fact]
    public void The_mist_dragon_moves_house_once_it_is_hurt()
    {
        Open(Enter([Spear, Bow], [BossWave(Enemy(90171, hp: 10000, attack: 20, column: 1))], ground: 8));
        Stage.WaitUntil(static () => Enemies.Count > 0, Patience);
        Play(25);
        Assert.Equal(8, GroundManager.GetStageNo());
        Assert.Contains(Party, static member => member._param.hp < member._param.hpMax);

        Enemies[0]._param.hp = Enemies[0]._param.hpMax / 3;
        Stage.WaitUntil(static () => GroundManager.GetStageNo() == 13, 40);
        Play(25);
        Assert.Equal(13, GroundManager.GetStageNo());
        // It has lost its keys in the move.
        Stage.WaitUntil(static () => Enemies[0].Object.Child("BtEffect_Do_Noting"), 120);
    }

    [Theory, InlineData(SKILL_TYPE.SUMMON, 2), InlineData((SKILL_TYPE)(-1), 1)]
    public void An_enemy_uses_its_skill_by_its_timer_if_it_has_one(SKILL_TYPE kind, int atLeast)
    {
        DataManager.chara.get(90071)!.skillid = [(int)kind];
        Start([Staff], Wave(Enemy(90071, hp: 1000)));
        Stage.WaitUntil(static () => Enemies.Count > 0, Patience);
        Play(3);
        Assert.Single(Enemies);
        Play(5);
        // Min caps the count at 2, so four enemies satisfy the row of the summoner, while the row
        // with 1 fails if there is a second enemy.
        Assert.Equal(atLeast, Math.Min(2, Enemies.Count));
    }
}
