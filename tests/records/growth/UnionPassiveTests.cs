/*
 * Checks which released union passives reach a character and in what order they come. The
 * constructor loads characters, a passive table and a released list into the shared DataManager; a
 * passive needs an entry in the released list as well as a table row to reach anyone.
 */
namespace Veylorn.Tests;

public class UnionPassiveTests : MasterTables
{
    public UnionPassiveTests()
    {
        Characters("""{"cid":1,"home":3},{"cid":2,"home":4,"battle_home":3},{"cid":3,"home":5}""");
        DataManager.unionPassive.FromJSONDictionary(Table("""
            {"passive_info":[
              {"cid":10,"sort_id":2,"homes":[3],"passives":[{"name":"first"}]},
              {"cid":11,"sort_id":1,"is_all_home":true,"passives":[{"name":"a\\nb"}]},
              {"cid":12,"sort_id":3}]}
            """));
        Json.ToObject(DataManager.unionPassive.Released, Table("""
            {"card_list":[{"cid":99,"lb":0},{"cid":12,"lb":0},{"cid":10,"lb":-1},{"cid":11,"lb":0}]}
            """));
    }

    /// <summary>
    /// Character 2 gets passive 10 through its battle_home 3, not its home 4. Passive 12 names no
    /// homes and reaches nobody.
    /// </summary>
    [Theory]
    [InlineData(1, "11 10")]
    [InlineData(2, "11 10")]
    [InlineData(3, "11")]
    public void A_passive_reaches_the_homes_it_names(int charaId, string passives)
    {
        var released = DataManager.unionPassive.Released;

        Assert.Equal(passives, string.Join(' ', released.GetValidUnionPassiveCharas(DataManager.chara.get(charaId))!.Select(one => one.cid)));
        // The list form skips the unknown -1 and does not repeat passives for a character given
        // twice.
        Assert.Equal(passives, string.Join(' ', released.GetValidUnionPassiveCharas([-1, charaId, charaId])!.Select(one => one.cid)));
    }

    /// <summary>
    /// Order follows sort_id, and 99, which has no table row, goes last. Passive 10 is listed but
    /// has no ability despite its name in the table, because its lb is -1.
    /// </summary>
    [Fact]
    public void Released_passives_come_in_the_order_of_the_table()
    {
        var sorted = DataManager.unionPassive.Released.GetSortedUnionPassiveCharas()!;

        Assert.Equal([11, 10, 12, 99], sorted.Select(one => one.cid));
        Assert.Equal(["a\nb", null, null, null], sorted.Select(one => one.GetUnionPassiveAbility()?.GetName()));
    }

    [Fact]
    public void Only_a_list_from_the_server_counts_as_released()
    {
        var store = DataManager.unionPassive;
        // -1 is the answer both for passive 10, whose lb is -1, and for 0, which is not in the
        // list.
        Assert.Equal((0, -1, -1), (store.GetUnionPassiveReleaseLv(11), store.GetUnionPassiveReleaseLv(10), store.GetUnionPassiveReleaseLv(0)));
        Assert.True(store.IsReleased());

        store.Released.Clear();

        Assert.False(store.IsReleased());
        Assert.Null(store.Released.GetSortedUnionPassiveCharas());
    }
}
