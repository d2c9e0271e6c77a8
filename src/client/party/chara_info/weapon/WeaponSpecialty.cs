/*
 * Shows a weapon's ability or its runes, and for a result can reveal the runes in turn.
 * SetSpecialty picks one of three areas by the weapon's type and has SetRune rebuild the grid in
 * the current mode. The result modes fill _effectRuneList with cells, which PlayRuneAnimation and
 * SkipRuneAnimation then work on. Initialize must come before the runes are set, because the icons
 * receive the resource manager as they are made.
 */
using SpecialtyType = Veylorn.weaponParameter.SpecialtyType;

namespace Veylorn;

/// <summary>What a weapon adds to its strengths: an ability, or its runes, which a result can set one after another.</summary>
public sealed class WeaponSpecialty : Component
{
    /// <summary>Plain icons, a result's cells as they end, or as they begin.</summary>
    public enum Mode { View, Result, ResultEffect }

    public const string TemplatePath = "2D/Prefab/Party/Ver3/WeaponSpecialty";
    const float RuneSeconds = 0.2f;

    /// <summary>
    /// Optional parts may be missing from a layout, and writes to them are then skipped.
    /// </summary>
    [Ui(Optional = true)] Label? _categoryName, _abilityName, _abilityButtonName;
    [Ui(Optional = true)] SceneObject? _nullNoAbility, _nullAbility, _nullRuneArea;
    [Ui] Grid _runeGrid;

    readonly List<ResultEffectRune> _effectRuneList = [];
    CardResourceManager? _resourceManager;
    Mode _mode;
    Routine? _playing;

    public bool IsRuneEffectMode => _mode == Mode.ResultEffect;

    public static string HeadingOf(SpecialtyType type) => type == SpecialtyType.Rune ? daRune.RuneName : "Ability";

    public void Initialize(CardResourceManager? resourceManager) => _resourceManager = resourceManager;

    /// <param name="mode">Without one it stays.</param>
    public void SetSpecialty(CharaLvInfo? lvInfo, weaponParameter? weapon, Mode? mode = null)
    {
        _mode = mode ?? _mode;
        // Without level info or weapon the type falls to NoAbility, and the heading below keeps
        // its old text.
        var type = lvInfo is null || weapon is null ? SpecialtyType.NoAbility : weapon.GetSpecialtyType();
        _nullNoAbility?.Active = type == SpecialtyType.NoAbility;
        _nullAbility?.Active = type == SpecialtyType.Ability;
        _nullRuneArea?.Active = type == SpecialtyType.Rune;
        if (lvInfo is not null && weapon is not null)
            _categoryName?.Text = HeadingOf(type);
        // Passing null for other types still clears the grid of the runes from before.
        SetRune(type == SpecialtyType.Rune ? weapon : null, lvInfo?.runes, _mode);

        var skill = weapon is null ? null : DataManager.skill.get(weapon.skill);
        foreach (var label in new[] { _abilityName, _abilityButtonName })
            label?.Text = skill?.name.Replace(@"\n", "") ?? "無";
        if (skill is not null)
            _nullAbility?.Name = $"3_Ability_{skill.skillid:D4}_T";
    }

    public void SetRune(weaponParameter? weapon, int[]? runeIds, Mode mode)
    {
        // The routine walks _effectRuneList, and clearing that list under a running enumeration
        // would make its next step throw, so it is stopped first.
        _playing?.Stop();
        _effectRuneList.Clear();
        // The loop ends only because DestroyNow takes the child out at once; a delayed destroy
        // would find the same last child forever.
        while (_runeGrid.Object.Children is [.., var last])
            last.DestroyNow();
        var runes = weapon is null ? [] : WeaponStatus.RunesOf(weapon, runeIds);
        foreach (var rune in runes)
        {
            if (mode == Mode.View)
                Resources.Instantiate<RuneIcon>("2D/Prefab/Party/Ver3/RuneIconSmall", _runeGrid.Object)?.Show(rune, _resourceManager, daRune.IconSize.Size_S);
            else
                AddResultCell(rune, isFinished: mode == Mode.Result);
        }
        // The grid is laid out once, after the old children are gone and the new ones are in.
        _runeGrid.Reposition();
    }

    /// <summary>
    /// Stopping the earlier run keeps two routines from playing the same cells.
    /// </summary>
    public void PlayRuneAnimation()
    {
        _playing?.Stop();
        _playing = StartRoutine(SetRunesInTurn());
    }

    public void SkipRuneAnimation()
    {
        // Only ResultEffect cells start unfinished; Result cells are finished when made, and View
        // makes none.
        if (!IsRuneEffectMode)
            return;
        _playing?.Stop();
        foreach (var cell in _effectRuneList)
            cell.Skip();
    }

    void AddResultCell(RuneData? rune, bool isFinished)
    {
        if (Resources.Instantiate<ResultEffectRune>("2D/Prefab/Compose/ResultEffectRune", _runeGrid.Object) is not { } cell)
            return;
        // The cell gets the resource manager and its rune before its start or end state is set.
        cell.Initialize(Object, _resourceManager);
        cell.SetRune(rune);
        cell.SetAnimationInit(isFinished);
        _effectRuneList.Add(cell);
    }

    IEnumerator SetRunesInTurn()
    {
        // Empty slots are passed over without a pause, so three runes start at about 0, 0.2 and
        // 0.4 seconds, whatever gaps lie between them.
        foreach (var cell in _effectRuneList.Where(cell => cell.IsRune()))
        {
            cell.Play();
            Sfx.Play("SE_SET_01");
            yield return Wait.Seconds(RuneSeconds);
        }
    }
}
