/*
 * Lets the player choose filter buttons in four groups and hands the choice back as a list of
 * FilterType. BringIn builds one button list per row of Groups, using the enum's numbers as button
 * indices, and ticks the current choice. Ok and Cancel both go through Leave, and only Ok calls
 * the callback.
 */
namespace Veylorn;

/// <summary>The window that narrows the present box to kinds, jobs, rarities and weapons.</summary>
public sealed class PanelPresentFilter : DialogBase
{
    /// <summary>
    /// SeqPresent saves these numbers in the local settings and computes with offsets inside each
    /// group, so moving or inserting a value changes what a saved filter means.
    /// </summary>
    public enum FilterType
    {
        Type_Character, Type_CharaReinforce, Type_WeaponReinforce, Type_WeaponEvolve, Type_Item,
        Job_Warrior, Job_Knight, Job_Archer, Job_Wizard, Job_Healer,
        Rarity_5, Rarity_4, Rarity_3, Rarity_2, Rarity_1,
        Weapon_Zan, Weapon_Da, Weapon_Totsu, Weapon_Yumi, Weapon_Ma, Weapon_Sei, Weapon_Kobushi, Weapon_Ju, Weapon_So,
    }

    const int Columns = 5;

    static readonly (string Title, FilterType First, string[] Texts)[] Groups =
    [
        ("種類", FilterType.Type_Character, ["聖靈", "成長素材", "鍛造卡", "武器卡", "道具"]),
        ("職業", FilterType.Job_Warrior, ["戰士", "騎士", "弓箭手", "魔法師", "僧侶"]),
        ("稀有度", FilterType.Rarity_5, ["★5", "★4", "★3", "★2", "★1"]),
        ("武器", FilterType.Weapon_Zan, ["斬", "打", "突", "弓", "魔", "聖", "拳", "銃", "狙"]),
    ];

    [Ui] FilterGroupStack _stack;

    FilterButtonList[] _buttons = [];
    Action<List<FilterType>>? _apply;

    public static PanelPresentFilter? Create(SceneObject parent) => Create<PanelPresentFilter>("2D/Prefab/Present/Panel_PresentFilter", parent);

    /// <summary>
    /// Needs Groups in ascending order of First. Job_Archer is 7 and the last First not above it is
    /// Job_Warrior with 5, so the result is 1.
    /// </summary>
    public static int GroupOf(FilterType type) => Array.FindLastIndex(Groups, group => group.First <= type);

    /// <param name="apply">Not called when the player cancels.</param>
    public void BringIn(List<FilterType> selectedFilter, Action<List<FilterType>> apply)
    {
        _apply = apply;
        BringIn();
        _buttons = [.. Groups.Select(group => _stack.Add(group.Title, (int)group.First, group.Texts, Columns).Buttons)];
        foreach (var group in _buttons)
            group.SetButtonEnable(selectedFilter.ConvertAll(static type => (int)type));
        _stack.AdjustWindowSize();
    }

    public List<FilterType> GetSelectedFilter() => [.. _buttons.SelectMany(static group => group.GetSelectedIndexList()).Order().Select(static index => (FilterType)index)];

    public void OnTapDefault()
    {
        Sfx.Play("SE_TOUCH");
        _stack.ClearAll();
    }

    /// <summary>
    /// The buttons are read after Leave has begun the dismissal, and only if it returned a
    /// callback.
    /// </summary>
    protected override void Ok() => Leave("SE_FIX")?.Invoke(GetSelectedFilter());
    protected override void Cancel() => Leave("SE_CANCEL");

    Action<List<FilterType>>? Leave(string sound)
    {
        (var apply, _apply) = (_apply, null);
        if (apply is null)
            return null;
        Sfx.Play(sound);
        Dismiss(destroy: true);
        return apply;
    }

    protected override bool TakesBackKey => true;
}
