using System.Collections.Concurrent;
using Veylorn.Art;
using Veylorn.Engine;
using Veylorn.Server;

namespace Veylorn.Desktop;

/// <summary>Leaves the stores as a quest's entry would, without a server: for the gallery, the benchmarks and the tests.</summary>
public static class SampleBattle
{
    public const int Sword = 7015, Bow = 1001, Wand = 1002, Staff = 1003, Spear = 1004, Mace = 1005, Fist = 1007, Gun = 1013;

    /// <summary>Who comes when a boss does, who brings a buddy, who gives a union order, and who has a sympathy skill of either kind.</summary>
    public const int Hero = 1205, Pair = 1206, Leader = 1037, Forecaster = 1024, Stargazer = 1021;

    /// <summary>The first one only mirrors the player's own fields.</summary>
    const int Formation = 1;

    static readonly Lazy<ArtBook> Art = new(static () => new(null, new GameWorld(Path.Combine(AppContext.BaseDirectory, "world")).TraitsOf));
    static readonly ConcurrentDictionary<string, ModelFile?> Bodies = [];

    /// <summary>For a battle that nobody sees or hears. Only the bodies are real: blows and effects go by their bones.</summary>
    public static void InstallPlainArt()
    {
        Artwork.Pictures = static path => new(Path.GetFileName(path), 192, 128);
        Artwork.Atlases = static name => new(name, static sprite => new(sprite, new(sprite, 1, 1), 96, 96, default, default));
        Artwork.Models = static path => Bodies.GetOrAdd(path, static path => ModelMaker.Make(Art.Value, path));
        Artwork.Sounds = static path => AudioClip.Silence(Path.GetFileName(path));
    }

    /// <summary>The sample world's tables. Rows that are changed after this and before the scene opens count in the battle.</summary>
    public static void LoadTables()
    {
        SampleWorld.Fill();
        DataManager.battleinfo.FromJSONDictionary(SampleWorld.Table("battleinfo"));
        DataManager.bossparameter.FromJSONDictionary((Dictionary<string, object?>)SampleWorld.Table("bossinfo")["bossinfo"]!);
        DataManager.superterAbility.FromJSONDictionary(SampleWorld.Table("supporterskill"));
        DataManager.veylornSkill.FromJSONDictionary(SampleWorld.Table("veypowerinfo"));
        DataManager.heroicSkill.FromJSONDictionary(SampleWorld.Table("heroicskilllist"));
        DataManager.denju.FromJSONDictionary(SampleWorld.Table("denju"));
        DataManager.user.player!.tutorial = 257;
    }

    /// <param name="party">Characters: four stand in front, the rest wait in reserve.</param>
    /// <param name="level">Only the number: HP and attack are the first level's, unless the cards are changed afterwards.</param>
    /// <returns>The scene to open.</returns>
    public static string Enter(int[] party, EnesetList[] waves, int level = 20, int ground = 1, bool isLarge = false)
    {
        var player = DataManager.user.player!;
        player.card = [.. party.Select((cid, slot) => Card(DataManager.chara.get(cid)!, slot + 1, level))];
        player.forms = PartyForm.CreateSet();
        long[] cards = [.. player.card.Select(static card => card.idx)];
        player.forms[Formation].SetSlots(cards, [.. cards.Skip(PartyForm.MainNum)], null, null, -1);

        var entry = DataManager.battle;
        entry.start(BattleMode.Quest);
        entry.partyIdx = Formation;
        entry.bg = ground;
        entry.field_type = isLarge ? 1 : 0;
        entry.rule = new() { strength = 1 };
        entry.eneset = waves;
        entry.selectedHelper = null;
        var index = 0;
        foreach (var enemy in waves.SelectMany(static wave => wave.enemy ?? []))
            enemy?.enemyIdx = index++;
        BattleDataManager.SetEnemyList(1, waves);
        BattleDataManager.ClearRareEnemyList();
        return isLarge ? "Battle6" : "Battle";
    }

    /// <summary>As <see cref="Enter"/>, with cards that have their characters' abilities.</summary>
    public static string EnterWithAbilities(int[] party, params EnesetList[] waves)
    {
        var scene = Enter(party, waves, level: 10);
        foreach (var card in DataManager.user.player!.card!)
            card.skillid = card.cacheCharaParameter!.skillid;
        return scene;
    }

    /// <summary>After <see cref="Enter"/>: another player's character comes along.</summary>
    public static void AddHelper(int cid) => DataManager.battle.selectedHelper = new() { uid = 77, name = "路人", card = Card(DataManager.chara.get(cid)!, 99, 20) };

    /// <summary>After <see cref="Enter"/>: the party gets its <see cref="Hero"/>.</summary>
    public static void AddHero()
    {
        var (player, card) = (DataManager.user.player!, Card(DataManager.chara.get(Hero)!, 98, 20));
        card.expansion = [new() { id = DataManager.heroicSkill.GetHeroicSkillExpansion(card)!.id }];
        (player.card, player.forms![Formation].heroForm) = ([.. player.card!, card], Hero);
    }

    /// <summary>Six and a helper on the large field, against thirty waves of so many.</summary>
    /// <param name="hp">Of each enemy, in percent.</param>
    public static string EnterCrowd(int enemies, int hp)
    {
        var waves = Enumerable.Range(0, 30).Select(_ =>
            Wave([.. Enumerable.Range(0, enemies).Select(i => Enemy(90001 + i % 8, i % 5, column: i / 5, hp: hp, attack: 10))]));
        var scene = Enter([Sword, Spear, Mace, Bow, Wand, Staff], [.. waves], isLarge: true);
        AddHelper(Fist);
        return scene;
    }

    public static EnesetList Wave(params EnemyInfo[] enemies) => new() { enemy = enemies };

    public static EnesetList BossWave(params EnemyInfo[] enemies) => new() { enemy = enemies, boss = true };

    /// <param name="hp">Percent of the character's own, like the attack.</param>
    public static EnemyInfo Enemy(int cid = 90001, int lane = 1, int wait = 0, int hp = 100, int attack = 100, int column = 0) =>
        new() { eneid = cid, px = column, pz = lane, wait = wait, hp = hp, attack = attack };

    static CardInfo Card(charaParameter chara, int index, int level) => new(chara.cid, CardType.Chara)
    {
        idx = index, lv = level, weaponid = chara.weaponid,
    };
}
