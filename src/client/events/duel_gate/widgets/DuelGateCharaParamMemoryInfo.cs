/*
 * Joins the memory gauges and the chosen ability in one widget: Initialize hands the edit callback
 * down and resets both parts, and SetMemories fills them.
 */
namespace Veylorn;

/// <summary>A member's memories, and the ability chosen from them.</summary>
public sealed class DuelGateCharaParamMemoryInfo : Component
{
    [Ui] DuelGateCharaParamMemoryLv _memoryLv;
    [Ui] DuelGateCharaParamAbility _selectedAbility;

    public void Initialize(Action? editCallback)
    {
        _memoryLv.Initialize(editCallback);
        _selectedAbility.Initialize();
    }

    public void SetMemories()
    {
        _memoryLv.SetMemories();
        _selectedAbility.SetAbilities([1]);
    }
}
