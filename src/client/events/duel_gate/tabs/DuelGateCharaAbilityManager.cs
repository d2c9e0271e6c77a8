namespace Veylorn;

/// <summary>A character's abilities in the order of their tabs: their own, those for the party, and their weapon's.</summary>
public sealed class DuelGateCharaAbilityManager
{
    public sealed record TabAbilityInfo(int SkillId, string AbilityName, string AbilityText, int IconType);

    List<TabAbilityInfo> _abilities = [];

    public int Count => _abilities.Count;

    public TabAbilityInfo? GetTabAbilityInfo(int tabIndex) => _abilities.ElementAtOrDefault(tabIndex);

    /// <summary>The first of a character's skill ids is the kind of their own skill.</summary>
    public void CreateAbilityInfoListForTabBox(charaParameter? charaParam) => _abilities = charaParam?.skillid is not [_, .. var own] ? []
        : [.. Rows(own).OrderBy(ability => ability.IconType >= 1), .. Rows([DataManager.weapon.get(charaParam.weaponid)?.skill ?? 0])];

    static IEnumerable<TabAbilityInfo> Rows(int[] ids) =>
        ids.Where(id => id > 0).Select(DataManager.skill.get).OfType<skillParameter>().Select(skill => new TabAbilityInfo(skill.skillid, skill.name, skill.text, skill.icon_type));
}
