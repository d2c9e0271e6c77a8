namespace Veylorn;

/// <summary>Explains a feature when the player first meets it. The screens know when that is.</summary>
public static partial class FirstDesc
{
    static PanelCommonDialog? _commonDialog;

    public static bool IsShowFirstDesc() => _commonDialog;

    /// <summary>Shows one explanation and notes at once that it was seen.</summary>
    /// <param name="resultCallBack">Goes on after the player's OK.</param>
    /// <param name="resetPosition">Puts it in the world's middle, wherever the parent is.</param>
    public static void ShowFirstDesc(Action? resultCallBack, eFirstDescID id, SceneObject parent, bool resetPosition)
    {
        var dialog = PanelCommonDialog.CreateCommonDialog(parent);
        if (!dialog)
            return;
        dialog.SetDepth(2000);
        var item = _itemList[(int)id];
        SequenceManager.ShowProgressIcon(true);
        DataManager.accessor.updateUserFlag(_ => SequenceManager.ShowProgressIcon(false), item.flag);
        if (resetPosition)
            dialog.Object.Position = default;
        dialog.Object.LocalPosition = dialog.Object.LocalPosition with { Z = -5 };
        _commonDialog = dialog;
        dialog.SetCommonDialog(_ => Close(resultCallBack), PanelCommonDialog.TitleType.TextOnly, item.title, item.message, true, false);
    }

    static void Close(Action? resultCallBack)
    {
        if (_commonDialog.IsDestroyedWithAssert("Lambda中にオブジェクトが無効になった模様"))
            return;
        Sfx.Play("SE_TOUCH");
        _commonDialog.Dismiss(destroy: true);
        _commonDialog = null;
        resultCallBack?.Invoke();
    }
}
