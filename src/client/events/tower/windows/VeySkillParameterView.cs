/*
 * Writes one skill level into three labels: level, damage and added effects. Each is compared with
 * an earlier level, and a difference is marked red.
 */
using static Veylorn.WkitFontColorTag;

namespace Veylorn;

/// <summary>One level of the party's special skill. What differs from the level before is red.</summary>
public sealed class VeySkillParameterView : Component
{
    public enum BlowType { None, FallDown, Normal }

    const string Nothing = "--";

    [Ui] Label _lvValue, _damageValue, _effectValue;

    public void Initialize(VeySkillParameter parameters, VeySkillParameter? preParameters)
    {
        // Without an earlier level it is compared with itself, so nothing turns red.
        var before = preParameters ?? parameters;
        _lvValue.Text = parameters._level < 0 ? Nothing : $"{parameters._level}".Tinted(red, before._level < parameters._level);
        // Damage 120 after 100 gives a red 120 and (+20). Level 0 or below shows "--".
        _damageValue.Text = (parameters._level, parameters._damage - before._damage) switch
        {
            ( <= 0, _) => Nothing,
            (_, 0) => $"{parameters._damage}",
            var (_, gain) => $"{red}{parameters._damage}{end}({gain:+0;-0})",
        };
        SetAddEffect(parameters, before);
    }

    void SetAddEffect(VeySkillParameter parameters, VeySkillParameter before)
    {
        // False sorts before true and the sort is stable, so known ailments keep their order and
        // new ones follow.
        List<string> names = [.. parameters._effectIdList.OrderBy(IsNew).Select(id => Constants.GetSkillBadEffectString(id).Tinted(red, IsNew(id)))];
        if (GetBlowType(parameters) is not BlowType.None and var blow)
            names.Add((blow == BlowType.Normal ? "擊退" : "跌倒").Tinted(red, blow != GetBlowType(before)));
        _effectValue.Text = names.Count > 0 ? string.Join('/', names) : Nothing;

        bool IsNew(int id) => !before._effectIdList.Contains(id);
    }

    /// <summary>
    /// A power of 1 pushes back, 0.5 knocks down, and 0 does neither.
    /// </summary>
    static BlowType GetBlowType(VeySkillParameter parameter) => parameter._pushPower switch { >= 1 => BlowType.Normal, > 0 => BlowType.FallDown, _ => BlowType.None };
}
