/*
 * Keeps each character's extra abilities and finds them by character, card or effect id. The
 * number of limit breaks serves directly as the position in the character's list, so 0 takes the
 * first entry.
 */
namespace Veylorn;

/// <summary>The abilities that characters gain with their limit breaks.</summary>
public sealed partial class daExtraAbility
{
    readonly MasterList<ExtraAbilityInfo> _characters = new(row => row.CharaId);

    public ExtraAbilityInfo[]? ExtraAbilityInfoList => _characters.Rows;

    public void clear() => _characters.Clear();

    public void FromJSONDictionary(Dictionary<string, object?> dic) =>
        _characters.Publish(Json.ReadRows<ExtraAbilityInfo>(dic, "extra_ability_info"));

    public bool IsExtraAbilityHolder(int charaId) => GetExtraAbilityInfo(charaId) is not null;
    public ExtraAbilityInfo? GetExtraAbilityInfo(int charaId) => _characters.Find(charaId);

    public ExtraAbility? GetExtraAbility(int charaId, int releaseLv) =>
        GetExtraAbilityInfo(charaId)?.GetExtraAbility(releaseLv);

    /// <summary>
    /// With 5 entries this asks for number 4. A last entry without skills gives null, not the one
    /// before it; an empty list asks for -1, which gives null too.
    /// </summary>
    public ExtraAbility? GetMaxExtraAbility(int charaId) =>
        GetExtraAbilityInfo(charaId) is { } info ? info.GetExtraAbility(info.ExtraAbilityNum - 1) : null;

    public ExtraAbility? GetExtraAbilityByCardIndex(long cardIndex) =>
        DataManager.user.player?.GetCardInfoByIndex(cardIndex) is { } card ? GetExtraAbility(card.ID, card.limit_break) : null;

    /// <summary>
    /// Walks the table until the first match, since its rows are keyed by character and not by
    /// effect.
    /// </summary>
    public ExtraAbilityParam? GetExtraAbilityParam(int extraAbiId) =>
        (from info in ExtraAbilityInfoList ?? []
         from ability in info.ExtraAbilities ?? []
         select ability?.GetAbilityParam(extraAbiId)).FirstOrDefault(param => param is not null);
}
