/*
 * Draws one member, or an empty slot when given null. Show sets each part on each call, so a slot
 * can be reused for another party without leftovers.
 */
using static Veylorn.PanelPartyMenu;

namespace Veylorn;

/// <summary>One slot of a party's preview: face, job, level and supporter.</summary>
public sealed class PartyCopySlot : Component
{
    [Ui] CachedPicture _charaIcon, _supporterIcon;
    [Ui] Sprite _jobPanel, _jobIcon;
    [Ui] Label _txtLevel;
    [Ui] SceneObject _nullSupporter;

    /// <summary>
    /// The job plate needs both charaParam and cardInfo; if either is null the slot falls back to
    /// the default colours, no job icon and "-" for the level.
    /// </summary>
    public void Show(PartyManager.MemberData? member, bool showsSupporter, CardResourceManager icons)
    {
        _charaIcon.ShowIcon(icons, member?.CharaId ?? 0);
        _supporterIcon.ShowIcon(icons, member?._supporterCharaId ?? 0);
        _nullSupporter.Active = showsSupporter && member is not null;
        (_jobPanel.Gradient, _jobIcon.SpriteName, _txtLevel.Text) = member is { charaParam.jobtype: var job, cardInfo.lv: var level }
            ? ((_jobPlateColTop[(int)job], _jobPlateColBtm[(int)job]), _jobIconTableSwhite[(int)job], $"{level}")
            : ((_defJobPlateColTop, _defJobPlateColBtm), "", "-");
    }
}
