/*
 * Hands out, read-only, the windows and places set in the template, so that the status block and
 * the detail panel, which both receive this component from CharaInfo, work on the same instances,
 * such as the one sub window for abilities.
 */
namespace Veylorn;

/// <summary>The windows and places that the parts of the information screen share.</summary>
public sealed class CharaInfoObjPlaces : Component
{
    [Ui] SceneObject _nullCommonDialog, _nullDramaSelect, _nullVoiceSelect;
    [Ui] CharaInfoSub _subWindow;
    [Ui] SupporterDetailController _supporterController;
    [Ui] PanelKakuseiInfo _kakuseiInfo;
    [Ui] CardResourceManager _pictures;

    public SceneObject nullCommonDialog => _nullCommonDialog;
    public SceneObject nullDramaSelect => _nullDramaSelect;
    public SceneObject nullVoiceSelect => _nullVoiceSelect;
    public CharaInfoSub subWindow => _subWindow;
    public SupporterDetailController supporterController => _supporterController;
    public PanelKakuseiInfo kakuseiInfo => _kakuseiInfo;
    public CardResourceManager pictures => _pictures;
}
