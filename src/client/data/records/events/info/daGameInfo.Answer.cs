namespace Veylorn;

// Taking over what an answer tells of the running game.
public sealed partial class daGameInfo
{
    /// <summary>Each member that the answer carries replaces the held one whole.</summary>
    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        Replace("global", ref settings);
        Replace("raid", ref raid);
        Replace("cover", ref cover);
        Replace("totalwar", ref totalWar);
        Replace("version", ref version);
        Replace("expup", ref expup);
        Replace("information", ref information);
        Replace("party_opt", ref party_opt);
        Replace("weaponcompose", ref weaponcompose);
        Replace("new_raid", ref new_raid);
        if (dic.TryGetValue("subjugation", out var events))
            subjugation = Json.ToObjectArray2<ConquestEvent>(events);

        // The server leaves this one out when there is no banner.
        subjugation_shop_banner = Json.ToConvertInt32(dic.GetValueOrDefault("subjugation_shop_banner"));

        void Replace<T>(string key, ref T? member) where T : class, new()
        {
            if (!dic.TryGetValue(key, out var value))
                return;
            member = new T();
            Json.ReadRow(member, value as Dictionary<string, object?>);
        }
    }
}
