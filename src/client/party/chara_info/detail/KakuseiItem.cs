/*
 * A list row for one expansion entry, which it keeps so that the receiver of its tap can read it
 * back through GetExpansionData.
 */
namespace Veylorn;

/// <summary>One expansion that a character has released.</summary>
public sealed class KakuseiItem : Component
{
    public const string TemplatePath = "2D/Prefab/Party/Ver3/KakuseiItem";

    [Ui] Label _labelSkillName, _labelLv;
    [Ui] SceneObject _baseHeroic, _baseGunki;

    SceneObject? _parent;
    ReleaseCharaExpansion _expData;

    public ReleaseCharaExpansion GetExpansionData() => _expData;

    public void Initialize(SceneObject parent, ReleaseCharaExpansion entry)
    {
        (_parent, _expData, _labelSkillName.Text, _labelLv.Text) = (parent, entry, entry.GetSkillName(), entry.GetLvTxt());
        _baseHeroic.Active = entry.type == (int)ExpansionSkillType.Heroic;
        // Any type other than Heroic gets this base, so exactly one of the two is shown.
        _baseGunki.Active = !_baseHeroic.Active;
    }

    void OnSelectItem()
    {
        Sfx.Play("SE_TOUCH");
        // Passes the row itself, not the entry.
        _parent?.Send("OnSelectKakuseiItem", this);
    }
}
