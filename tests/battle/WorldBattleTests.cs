using Veylorn.Server;
using static Veylorn.Desktop.SampleBattle;

namespace Veylorn.Tests;

/// <summary>The sample world's battles are played, not estimated.</summary>
public sealed class WorldBattleTests : BattleTest
{
    const int LastQuest = 210110;

    static readonly int[] Six = [Sword, Spear, Bow, Staff, Wand, Mace];
    static readonly GameWorld World = new(Path.Combine(AppContext.BaseDirectory, "world"));

    static readonly Dictionary<string, object?>[] Rows =
        [.. ((List<object?>)Json.Deserialize(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "world", "play", "battles.json")))!).Cast<Dictionary<string, object?>>()];

    /// <param name="strength">Percent of the first level's HP and attack. The road through the story fights with the real party.</param>
    [Theory]
    [InlineData(false, 180)] // level 21
    [InlineData(true, 336)] // level 60, against the third story at its hardest
    public void EveryBattleIsWonByAPartyThatIsLed(bool isHardest, int strength)
    {
        var lost = Rows.Where(row => !isHardest || World.Quests.GetValueOrDefault(Json.ToConvertInt32(row["quest"])) is { IsV3Main: true }).Where(row =>
        {
            var waves = WavesOf(row);
            return !Wins(Six[..5], strength, waves, isLarge: waves.Any(static wave => wave.enemy!.Any(static one => one!.pz > 2)), enemyStrength: isHardest ? 2 : 1);
        });

        Assert.Empty(lost.Select(static row =>
            $"{row["quest"]} in wave {EnemyManager.Get()!.nNowWave + 1}, to {string.Join(' ', Enemies.Select(static one => one._param.cid))}").ToList());
    }

    [Fact]
    public void AWeakPartyThatIsLeftAloneLosesTheLastOne()
    {
        Open(Enter([Sword, Bow, Wand, Staff], WavesOf(Rows.Single(static row => $"{row["quest"]}" == $"{LastQuest}")), level: 1));

        Assert.Equal(eBattleResult.kLose, PlayOut(900));
    }

    /// <summary>The first story leaves six characters, most of them near level 1; each fights once on a floor. Nobody has a helper here.</summary>
    [Theory]
    [InlineData(false, 0, 3, 100)]
    [InlineData(false, 4, 4, 220)]
    [InlineData(true, 4, 4, 440)]
    public void ATowersFloorIsWonByThoseItIsMeantFor(bool isHard, int floor, int members, int strength) =>
        Assert.All(World.Tower.Floors(isHard)[floor].quest_list.TakeLast(2), quest =>
            Assert.True(Wins(Six[..members], strength, WavesOf(quest.eneset_id, quest.strength, isLarge: false), isLarge: false), quest.title));

    [Theory]
    [InlineData(0, 100)]
    [InlineData(4, 440)]
    public void ARequestIsWonByThoseItIsMeantFor(int difficulty, int strength) => Assert.All(World.TotalWar.foes, foe =>
        Assert.True(Wins(Six, strength, WavesOf(foe.set, World.TotalWar.difficulties[difficulty].strength, isLarge: true), isLarge: true), foe.text));

    /// <param name="strength">Percent of the first level's HP and attack.</param>
    bool Wins(int[] party, int strength, EnesetList[] waves, bool isLarge, int enemyStrength = 1)
    {
        var scene = Enter(party, waves, isLarge: isLarge);
        foreach (var card in DataManager.user.player!.card!)
            (card.HP, card.ATK) = (card.HP * strength / 100, card.ATK * strength / 100);
        DataManager.battle.rule!.strength = enemyStrength;
        Open(scene);
        AutoCtrlManager.enableAutoCtrl = true;
        Stage.WaitUntil(static () => FireSkill() is not eBattleSeq.Battle, 900);
        return Battle.Result == eBattleResult.kWin;
    }

    static EnesetList[] WavesOf(int set, int percent, bool isLarge) => Json.ToObjectArray2<EnesetList>(Json.Deserialize(World.EnemySets[set].Describe(percent, isLarge)))!;
    static EnesetList[] WavesOf(Dictionary<string, object?> row) => Json.ToObjectArray2<EnesetList>(row["waves"])!;

    static eBattleSeq FireSkill()
    {
        var hud = InterfaceManager.Get()!;
        if ((int)(Battle.GetBattleTime() * 10) % 5 != 0 || Battle.battleSeq != eBattleSeq.Battle || Battle.GetMemberCount(eCharaType.ENEMY, onlyInGround: true) == 0)
            return Battle.battleSeq;
        if (hud._panelBattleGUI._skillButton.IsEnabled)
            hud.OnClickSpSkill();
        else if (Party.Find(unit => unit.IsFighting && hud._panelManaGage.IsExistEnoughMana(unit)) is { } ready)
            hud._dragMarker.SelectPlayerCharacter(ready);
        return Battle.battleSeq;
    }
}
