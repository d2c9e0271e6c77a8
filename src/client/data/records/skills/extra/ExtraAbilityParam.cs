using System.Globalization;

namespace Veylorn;

/// <summary>
/// One effect of an extra ability. Its own skill row only points on: <c>str0</c> names the skill that takes
/// effect, <c>param0</c> those whom it reaches.
/// </summary>
public sealed class ExtraAbilityParam(int extraAbiId)
{
    public enum TargetType { Self, All, FirstChara, Max }

    public int ExtraAbiId { get; } = extraAbiId;

    // Asked when needed: the skill table may arrive after this one.
    skillParameter? Pointer => DataManager.skill.get(ExtraAbiId);

    /// <summary>The skill that takes effect, -1 when the row doesn't say.</summary>
    public int SkillId => Pointer is { str0: not "" } pointer
        ? int.TryParse(pointer.str0, CultureInfo.InvariantCulture, out var id) ? id : 0
        : -1;

    public TargetType Target => Pointer is { } pointer ? (TargetType)(int)pointer.param0 : TargetType.Max;

    public skillParameter? GetSkillParam() => SkillId is > 0 and var id ? DataManager.skill.get(id) : null;
}
