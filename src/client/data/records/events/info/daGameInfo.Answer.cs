namespace Veylorn;

// Taking over what an answer tells of the running game.
public sealed partial class daGameInfo
{
    /// <summary>Each member that the answer carries replaces the held one whole.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        settings = Json.ReadRow<GlobalInfo>(dic, "global") ?? settings;
        raid = Json.ReadRow<RaidEvent>(dic, "raid") ?? raid;
        cover = Json.ReadRow<CoverEvent>(dic, "cover") ?? cover;
        subjugation = Json.ReadRows<ConquestEvent>(dic, "subjugation") ?? subjugation;
        totalWar = Json.ReadRow<TotalWarInfo>(dic, "totalwar") ?? totalWar;
        version = Json.ReadRow<VersionInfo>(dic, "version") ?? version;
        expup = Json.ReadRow<CharaExpUpInfo>(dic, "expup") ?? expup;
        information = Json.ReadRow<SpecialInformation>(dic, "information") ?? information;
        party_opt = Json.ReadRow<AutoPartyOption>(dic, "party_opt") ?? party_opt;
        weaponcompose = Json.ReadRow<AlchemyEvent>(dic, "weaponcompose") ?? weaponcompose;
        new_raid = Json.ReadRow<NewRaidEvent>(dic, "new_raid") ?? new_raid;

        // The server leaves this one out when there is no banner.
        subjugation_shop_banner = Json.ToConvertInt32(dic.GetValueOrDefault("subjugation_shop_banner"));
    }
}
