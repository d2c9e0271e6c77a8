namespace Veylorn;

/// <summary>Which of the destiny shop's characters the player wants to see. It stays from visit to visit.</summary>
/// <param name="Ticks">Values of <see cref="FilterType"/>.</param>
public sealed record DestinyFilter(List<int> Ticks, List<int> Homes, bool WithBattleHome)
{
    public enum FilterType
    {
        Type_NotNewCharacter, Type_NewCharacter, Job_Warrior, Job_Knight, Job_Archer, Job_Wizard, Job_Healer,
        Weapon_Zan, Weapon_Da, Weapon_Totsu, Weapon_Yumi, Weapon_Ma, Weapon_Sei, Weapon_Kobushi, Weapon_Ju, Weapon_So,
    }

    const string ArcanaKey = "DestinyShopFilter_Arcana", HomeKey = "DestinyShopFilter_Home", BattleHomeKey = "DestinyShopFilter_BattleHome";

    /// <summary>In the order of their ticks.</summary>
    static readonly JOB_TYPE[] Jobs = [JOB_TYPE.WARRIOR, JOB_TYPE.SHIELD, JOB_TYPE.ARCHERY, JOB_TYPE.WIZARD, JOB_TYPE.HEALER];

    public bool IsApplied => Ticks.Count > 0 || Homes.Count > 0 || WithBattleHome;

    public static DestinyFilter Load() => new(Read(ArcanaKey), Read(HomeKey), LocalSettings.GetInt(BattleHomeKey) > 0);

    public void Save()
    {
        LocalSettings.Set(ArcanaKey, string.Join(',', Ticks));
        LocalSettings.Set(HomeKey, string.Join(',', Homes));
        LocalSettings.Set(BattleHomeKey, WithBattleHome ? 1 : 0);
        LocalSettings.Save();
    }

    public bool Passes(int cid)
    {
        var chara = DataManager.chara.get(cid);
        var weapon = PartyManager.GetCharaWeaponFilter(cid) - PartyManager.FilterType.Weapon_Type0;
        return Group(FilterType.Type_NotNewCharacter, FilterType.Type_NewCharacter, DataManager.user.player?.IsOwnedCard(cid) == true ? 0 : 1)
            && Group(FilterType.Job_Warrior, FilterType.Job_Healer, chara is null ? -1 : Array.IndexOf(Jobs, chara.jobtype))
            && Group(FilterType.Weapon_Zan, FilterType.Weapon_So, weapon)
            && (Homes.Count == 0 || chara is not null && (Homes.Contains(chara.home) || WithBattleHome && Homes.Contains(chara.battle_home)));
    }

    /// <summary>A group without a tick lets all pass.</summary>
    /// <param name="place">Which of its ticks stands for the character; negative for none.</param>
    bool Group(FilterType first, FilterType last, int place) =>
        !Ticks.Exists(tick => tick >= (int)first && tick <= (int)last) || place >= 0 && Ticks.Contains((int)first + place);

    static List<int> Read(string key) =>
        LocalSettings.GetText(key) is { Length: > 0 } text ? [.. text.Split(',').Select(static piece => int.TryParse(piece, out var number) ? number : 0)] : [];
}
