/*
 * Shows a planned or running search and asks for a yes before it starts or is called off. Open
 * stores the callback and fills the window from the plan; Ok runs the callback, while Close just
 * leaves. The window sends no request itself: that is up to the caller.
 */
using static Veylorn.SearchUtil;

namespace Veylorn;

/// <summary>Asks before a search starts or is called off, and shows who goes where.</summary>
public sealed class SearchCheckWindow : SearchWindow
{
    public enum WindowType { None, SearchStart, SearchCancel }

    [Ui] SearchPicture _picture;
    [Ui] SceneObject _nullStart, _nullCancel;
    [Ui] Label _useGold, _time;

    Action _yesCallback = null!;

    public static SearchCheckWindow Open(SceneObject parent, WindowType type, SearchMaterialList plan, PanelSearchCharaModel model, Action agreed)
    {
        var window = Open<SearchCheckWindow>("Panel_SearchCheckWindow", parent);
        window._yesCallback = agreed;
        window._picture.Show(plan, model);
        window.SetData(type, plan);
        return window;
    }

    public void Close(bool isPlaySE) => Leave(isPlaySE ? "SE_CANCEL" : null);

    protected override void Ok()
    {
        // The callback runs only if this call really closes the window, so a repeated tap cannot
        // agree twice.
        if (Leave("SE_FIX"))
            _yesCallback();
    }

    void SetData(WindowType type, SearchMaterialList plan)
    {
        (_nullStart.Active, _nullCancel.Active) = (type == WindowType.SearchStart, type == WindowType.SearchCancel);
        _useGold.Text = $"探索費用：{Store.GetCurrentAreaData(plan.location)?.GetGold(plan.IntervalId) ?? 0:#,0}G";
        // A start shows the full length of the chosen interval. An abort reads the stored search
        // instead, and shows zero if it is missing or over.
        _time.Text = type == WindowType.SearchStart ? Length(plan.IntervalId)
            : "剩餘 " + (Store.GetSearchList(plan.explorer_id) is { } search && Remaining(search) > 0 ? Clock(Remaining(search)) : "00:00:00");
    }
}
