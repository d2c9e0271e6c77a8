/*
 * Gives each test a fresh set of static tables and a player whose party is small enough to work
 * out by hand. The constructor loads characters, homes and supporter abilities first, then builds
 * the cards that refer to them, the first form and last the sort and filter data. Slots turns a
 * form into a short string for comparison, and Slot turns such a name back into the member that
 * PartyManager works with.
 */
using static Veylorn.PartyManager;

namespace Veylorn.Tests;

/// <summary>A player with eight cards. His first party is 1 (supported by 5), 2 and 3, with 4 in reserve; it costs 49 of 60.</summary>
public abstract class PartyTest : RecordTest
{
    /// <summary>
    /// The rows differ where the rules look. Characters 11 and 15 share home 1, and 12 reaches it
    /// only through battle_home. Changing a cost here shifts the expected totals and the cases that
    /// lie just over the limit, such as 61 of 60.
    /// </summary>
    const string Characters =
        """
        {"charainfo":[
          {"cid":11,"name":"Ada","rarity":4,"cost":12,"sup_cost":4,"jobtype":0,"home":1,"voice_artist":"Lark","maxlv":60,"limit_break":4,"sup1":1,"sup2":2},
          {"cid":12,"name":"Bo","rarity":3,"cost":9,"sup_cost":3,"jobtype":1,"home":2,"battle_home":1,"voice_artist":"Wren","maxlv":50,"limit_break":4},
          {"cid":13,"name":"Cy","rarity":5,"cost":20,"sup_cost":6,"jobtype":2,"home":2,"voice_artist":"Lark","maxlv":70,"limit_break":4},
          {"cid":14,"name":"Di","rarity":1,"cost":4,"sup_cost":1,"jobtype":3,"home":3,"voice_artist":"Wren","maxlv":30,"limit_break":4},
          {"cid":15,"name":"Eda","rarity":4,"cost":11,"sup_cost":4,"jobtype":0,"home":1,"voice_artist":"Crow","maxlv":60,"limit_break":4,"sup1":1,"sup2":2},
          {"cid":16,"name":"Flo","rarity":5,"cost":21,"sup_cost":16,"jobtype":4,"home":3,"voice_artist":"Crow","maxlv":70,"limit_break":4},
          {"cid":17,"name":"Gus","rarity":2,"cost":6,"sup_cost":2,"jobtype":0,"home":2,"voice_artist":"Wren","maxlv":40,"limit_break":4}]}
        """;

    protected PartyTest()
    {
        DataManager.chara.FromJSONDictionary(Table(Characters));
        DataManager.home.FromJSONDictionary(Table("""{"homelist":[{"home_id":1,"name":"Port"},{"home_id":2,"name":"Wood"},{"home_id":3,"name":"Hill"}]}"""));
        DataManager.superterAbility.FromJSONDictionary(Table(
            """{"supporterskill":[{"ability_id":1,"text":"fists"},{"ability_id":2,"param0":4,"param1":12,"param2":2,"param3":6,"param4":1.5}]}"""));
        (int Cid, int Lv, int Atk, int Hp)[] cards =
            [(11, 45, 500, 900), (12, 50, 300, 400), (13, 10, 700, 600), (14, 30, 100, 200), (15, 60, 450, 800), (16, 41, 800, 1000), (17, 40, 200, 300), (12, 5, 150, 250)];
        // A card's number is its place in the list plus one, so cards run from 1 to 8 and no card
        // has the number 0. Cards 2 and 8 are both character 12, which the rules about the same
        // character need.
        DataManager.user.player = new()
        {
            lv = 30, tutorial = 257, costMax = 60, ownedCard = [11, 12, 13, 14, 15, 16, 17],
            card = [.. cards.Select((card, i) => new CardInfo(card.Cid, CardType.Chara) { idx = i + 1, lv = card.Lv, ATK = card.Atk, HP = card.Hp })],
        };
        // An empty slot is -1. The supporter array runs beside the main one, so the 5 in its first
        // place belongs to card 1.
        Player.forms[0] = new() { mainForm = [1, 2, 3, -1], subForm = [4, -1], supMainForm = [5, -1, -1, -1] };
        LoadAllSortFilterData();
    }

    protected static PlayerInfo Player => DataManager.user.player!;

    /// <summary>
    /// Joined without a separator, so 1, 2, 3 gives 123. This stays readable only while card
    /// numbers have one digit.
    /// </summary>
    protected static string Numbers(IEnumerable<MemberData> list) => string.Concat(list.Select(member => member.CardIdx));

    /// <summary>The main slots and the reserve, each supporter behind a plus.</summary>
    protected static string Slots(PartyForm form)
    {
        // Trim takes off the space that an empty reserve leaves behind the bar.
        return $"{Row(form.mainForm, form.supMainForm)} | {Row(form.subForm, form.supSubForm)}".Trim();

        // Empty slots are skipped, so the string shows order but not gaps: -1, 2, 3 and 2, 3, -1
        // both give "2 3". Zip stops at the shorter array, so each card needs an entry in the
        // supporter array to appear.
        static string Row(long[] cards, long[] supporters) =>
            string.Join(' ', cards.Zip(supporters).Where(pair => pair.First > 0).Select(pair => pair.Second > 0 ? $"{pair.First}+{pair.Second}" : $"{pair.First}"));
    }

    /// <param name="name">A card's number, or "main" or "sub" for the first free slot.</param>
    protected static MemberData Slot(PartyManager model, string name) => name switch
    {
        "main" => new(null, CharacterType.Party),
        "sub" => new(null, CharacterType.Sub),
        _ => model.GetMemberDataFromIndex(long.Parse(name), 0)!,
    };
}
