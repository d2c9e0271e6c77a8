/*
 * Rewrites the client's battle data between entry and the opening of the scene: AddHelper picks a
 * companion from the playable characters, and Mix replaces the waves with random enemies. The
 * server isn't told of either.
 */
namespace Veylorn.Desktop;

/// <summary>Changes what the client was told of a battle: who else comes along, and, now and then, who waits there.</summary>
static class RandomWaves
{
    const int Stranger = 77, MostWaves = 5, ManyWaves = 22, MostEnemies = 8, Lanes = 5, Advents = 4;

    public static void AddHelper(Random random)
    {
        var people = DataManager.chara.charainfo!.Where(static one => one is { is_enemy: false, rarity: > 0 }).ToArray();
        var chara = people[random.Next(people.Length)];
        DataManager.battle.selectedHelper = new()
        {
            uid = Stranger, name = "路人", card = new(chara.cid, CardType.Chara) { idx = 1, lv = random.Next(1, 60), weaponid = chara.weaponid, skillid = chara.skillid },
        };
    }

    /// <summary>Any enemies of the world together, on either field.</summary>
    public static void Mix(Random random)
    {
        var foes = DataManager.chara.charainfo!.Where(static one => one.is_enemy).ToArray();
        // One battle in twenty has 22 waves, the others one to five.
        var (count, index) = (random.Next(20) == 0 ? ManyWaves : random.Next(1, MostWaves + 1), 0);
        // Between 10 and about 316, drawn once and shared by all enemies of the battle.
        var hp = (int)MathF.Pow(10, 1 + random.NextSingle() * 1.5f);
        // The index runs on through all waves, so no two enemies of a battle share one. A single
        // wave is surely a boss wave, as Next(1) gives 0; of several, any number may be.
        EnesetList[] waves = [.. Enumerable.Range(0, count).Select(wave => new EnesetList
        {
            boss = random.Next(count) == 0,
            enemy = [.. Enumerable.Range(0, random.Next(1, MostEnemies)).Select(at => new EnemyInfo
            {
                eneid = foes[random.Next(foes.Length)].cid, enemyIdx = index++, px = random.Next(3), pz = random.Next(Lanes), wait = random.Next(3), advent = random.Next(Advents),
                hp = hp, attack = random.Next(1, 150),
            })],
        })];
        (DataManager.battle.eneset, DataManager.battle.field_type) = (waves, random.Next(2));
        // The same waves go to both places that hold them, so that they agree.
        BattleDataManager.SetEnemyList(1, waves);
        BattleDataManager.ClearRareEnemyList();
    }
}
