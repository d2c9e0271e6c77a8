namespace Veylorn;

// Taking over what an answer tells of the running game.
public sealed partial class daGameInfo
{
    /// <summary>Each member that the answer carries replaces the held one whole.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        settings = Part("global", settings);
        raid = Part("raid", raid);
        cover = Part("cover", cover);
        subjugation = Json.ReadRows<ConquestEvent>(dic, "subjugation") ?? subjugation;
        totalWar = Part("totalwar", totalWar);
        version = Part("version", version);
        expup = Part("expup", expup);
        information = Part("information", information);
        party_opt = Part("party_opt", party_opt);
        weaponcompose = Part("weaponcompose", weaponcompose);
        new_raid = Part("new_raid", new_raid);

        // The server leaves this one out when there is no banner.
        subjugation_shop_banner = Json.ToConvertInt32(dic.GetValueOrDefault("subjugation_shop_banner"));

        // Unlike tables, these write a list of one as the plain value.
        T? Part<T>(string key, T? held) where T : class, new()
        {
            if (!dic.TryGetValue(key, out var value))
                return held;
            var part = new T();
            return Json.TryFill(part, value) || value is not Dictionary<string, object?> ? part : held;
        }
    }
}
