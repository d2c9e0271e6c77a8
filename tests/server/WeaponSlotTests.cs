using System.Text.Json;
using Veylorn.Server;

namespace Veylorn.Tests;

public sealed class WeaponSlotTests
{
    static OwnedCard Read(string json) => JsonSerializer.Deserialize<OwnedCard>(json, Server.Answer.Json)!;

    [Fact]
    public void A_card_saved_with_one_weapon_gets_four_slots_that_then_stay_apart()
    {
        var card = Read("""{"idx": 1, "currentWeapon": 2, "weaponid": 7, "weaponlv": 1, "weaponAttack": 3}""");
        Assert.Equal([(7, 0), (7, 0), (7, 3), (7, 0)], card.weaponReserve.Select(slot => (slot.weaponid, slot.weaponAttack)));

        card.weaponReserve[1] = new() { weaponid = 9, weaponAttack = 5, skin_id = 11, rune_list = [4] };
        card.currentWeapon = 1;
        card = Read(JsonSerializer.Serialize(card, Server.Answer.Json));

        Assert.Equal([(7, 0), (9, 5), (7, 3), (7, 0)], card.weaponReserve.Select(slot => (slot.weaponid, slot.weaponAttack)));
        Assert.Equal((9, 5, 11, 4), (card.weaponid, card.weaponAttack, card.skin_id, card.rune_list.Single()));
    }
}
