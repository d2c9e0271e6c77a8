/*
 * Switches a member's window between the basic info and the memories, and hands a tap on close to
 * the callback given to Initialize.
 */
namespace Veylorn;

/// <summary>The two pages of a member's window.</summary>
public sealed class DuelGateCharaDetails : Component
{
    public enum TabType { BasicInfo, KizunaMemory, Max }

    [Ui] CharaDetailTabBox_Tab[] _detailTabs;
    [Ui] DuelGateCharaDetailBasicInfo _basicInfo;
    [Ui] SceneObject _kizunaMemory;

    Action? _closeCallback;

    public void Initialize(Action? closeCallback)
    {
        _closeCallback = closeCallback;
        CharaDetailTabBox_Tab.Initialize(_detailTabs, SelectTab, (int)TabType.Max);
        _basicInfo.Initialize();
    }

    public void SetCharacter(DuelGateStyleInfo? styleInfo) => _basicInfo.SetInfo(styleInfo);

    public void SelectTab(int tabIndex)
    {
        CharaDetailTabBox_Tab.Select(_detailTabs, tabIndex);
        // Both pages are set in one step, so that they are never shown together: tab 0 shows the
        // basic info and tab 1 the memories. Other indexes leave the pages as they are.
        if (tabIndex is >= 0 and < (int)TabType.Max)
            _kizunaMemory.Active = !(_basicInfo.Object.Active = tabIndex == (int)TabType.BasicInfo);
    }

    void OnTapClose() => _closeCallback?.Invoke();
}
