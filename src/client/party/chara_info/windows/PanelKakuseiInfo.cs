/*
 * Fills a popup with one expansion's type, name, level and text, and sizes it to that text.
 */
namespace Veylorn;

/// <summary>Explains one expansion, from the lower edge of the column that lists it.</summary>
public sealed class PanelKakuseiInfo : CharaInfoPopup
{
    const int SmallestHeight = 187, HeadAndMargins = 143, Foot = -316;

    [Ui] Widget _base;
    [Ui] Label _labelKakuseiType, _labelKakuseiName, _labelKakuseLv, _labelKakuseiInfo;

    int _curExpId = -1;

    public int GetCurrentExpansionId() => _curExpId;

    public void InitKakuseiData(ReleaseCharaExpansion entry)
    {
        _labelKakuseiType.Text = entry.type == (int)ExpansionSkillType.Heroic ? daHeroicSkill.HeroicSkillName : daExpansion.ExpansionName;
        (_labelKakuseiName.Text, _labelKakuseLv.Text, _curExpId) = (entry.GetSkillName(), entry.GetLvTxt(), entry.GetAbilityId());
        _labelKakuseiInfo.SetParagraphs(entry.GetSkillTxt());
        // The text has to be set before its height is read. A label 100 high gives 100 + 143 = 243
        // and a position of -316 + 243 = -73; a short text falls back to 187 and -129.
        _base.Height = Math.Max(SmallestHeight, _labelKakuseiInfo.Height + HeadAndMargins);
        Object.LocalY = Foot + _base.Height;
    }
}
