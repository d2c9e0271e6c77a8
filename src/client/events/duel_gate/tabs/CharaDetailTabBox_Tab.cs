namespace Veylorn;

/// <summary>One tab of a member's window: of its pages, its skills or its abilities.</summary>
public sealed class CharaDetailTabBox_Tab : Component
{
    public const int TabMax = 3;

    [Ui] Toggle _toggle;

    Action<int>? _selectCallback;

    public int TabIndex { get; private set; }

    public static void Initialize(CharaDetailTabBox_Tab[] tabs, Action<int> selectCallback, int expected = TabMax)
    {
        if (tabs.Length != expected)
            DebugUtils.LogError($"タブの個数が合っていません。tab.length={tabs.Length}");
        foreach (var (i, tab) in tabs.Index())
            (tab.TabIndex, tab._selectCallback) = (i, selectCallback);
    }

    public static void Select(CharaDetailTabBox_Tab[] tabs, int tabIndex) => Array.ForEach(tabs, tab => tab.SetTabSelect(tab.TabIndex == tabIndex));

    /// <summary>Shows as many as there are entries for them.</summary>
    public static void Show(CharaDetailTabBox_Tab[] tabs, int count) => Array.ForEach(tabs, tab => tab.Object.Active = tab.TabIndex < count);

    public void SetTabSelect(bool value) => _toggle.SetSilently(value);

    void OnTapTab()
    {
        Sfx.Play("SE_TOUCH");
        _selectCallback?.Invoke(TabIndex);
    }
}
