/*
 * Passes callbacks, member updates and the view mode on to the style, value and memory parts, and
 * shows either the values or the memories.
 */
namespace Veylorn;

/// <summary>A member's values or memories, under their style.</summary>
public sealed class DuelGatePartyCharaParameter : Component
{
    [Ui] DuelGateCharaParamStyle _style;
    [Ui] DuelGateCharaParamBasicParam _basicParam;
    [Ui] DuelGateCharaParamMemoryInfo _memoryInfo;
    [Ui] SceneObject _nullBasicParam, _nullMemoryInfo;
    [Ui] DuelGateCharaParamButton _infoButton;

    public void Initialize(Action? styleCallback, Action? memoryEditCallback, Action? infoCallback)
    {
        _style.Initialize(styleCallback);
        _basicParam.Initialize();
        _memoryInfo.Initialize(memoryEditCallback);
        _infoButton.Initialize(infoCallback);
    }

    public void SetParameters(DuelGateStyleInfo? styleInfo)
    {
        // Null leaves the parts as they are.
        if (styleInfo is null)
            return;
        _style.SetStyle();
        _basicParam.SetParameters();
        _memoryInfo.SetMemories();
    }

    public void SetViewMode(daDuelGate.ListViewMode mode)
    {
        // BasicParam shows the values and hides the memories, and KizunaMemory does the reverse.
        // Max or above changes nothing.
        if (mode < daDuelGate.ListViewMode.Max)
            (_nullBasicParam.Active, _nullMemoryInfo.Active) = (mode == daDuelGate.ListViewMode.BasicParam, mode == daDuelGate.ListViewMode.KizunaMemory);
    }
}
