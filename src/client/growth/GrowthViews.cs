namespace Veylorn;

/// <summary>What the screens of inks, runes and alchemy show in the same way.</summary>
static class GrowthViews
{
    /// <summary>The cache of the scene that this lies in.</summary>
    public static CardResourceManager Cache(this Component part) => part.Object.GetAbove<CardResourceManager>()!;

    /// <summary>At the size that the template gives the icon.</summary>
    public static void Show(this CommonItemIcon icon, TreasureKind kind, int id) =>
        icon.Initialize(kind, id, icon.Cache(), icon.Cache().GetDummyIconTex(), CommonItemIcon.Size.Size_M, forceAssignIconName: false, small: false, originalResize: false);

    public static string Tinted(this string text, string tag, bool isTinted = true) => isTinted ? tag + text + WkitFontColorTag.end : text;

    public static string PageUrl(string page) => DataAccessor.getWebURL2($"{page}?v={DataManager.getServerTimeMsec()}");

    public static PanelWebDialog? OpenPage(this Component owner, string page, string title = "", Action? closed = null)
    {
        SoundManager.GetSePlayer().PlaySE("SE_TOUCH");
        return MapCommonUtil.CreateWeb(owner.Object, title, PageUrl(page), closed, alwaysHideGoBackButton: false);
    }

    public static PanelCommonDialog AskYesNo(SceneObject parent, string text, bool isWarning, string yesSound, Action<bool> answer)
    {
        var dialog = PanelCommonDialog.CreateCommonDialog(parent)!;
        dialog.SetCommonDialog(yes =>
        {
            SoundManager.GetSePlayer().PlaySE(yes ? yesSound : "SE_CANCEL");
            dialog.Dismiss(destroy: true);
            answer(yes);
        }, isWarning ? PanelCommonDialog.TitleType.Prefab : PanelCommonDialog.TitleType.None, isWarning ? PanelCommonDialog.CautionTitlePrefab : "", text, true, true);
        dialog.SetOKButtonTxt("是");
        dialog.SetCancelButtonTxt("否");
        return dialog;
    }

    /// <summary>Keeps as many cells in the list as are wanted, the old ones first.</summary>
    public static void Resize<T>(this List<T> cells, int count, string template, SceneObject parent) where T : Component
    {
        while (cells.Count < count)
        {
            cells.Add(Resources.Instantiate<T>(template, parent)!);
            cells[^1].Object.Name = $"{cells.Count - 1:D2}_{Path.GetFileName(template)}";
        }
        foreach (var surplus in cells.Skip(count))
            surplus.Object.DestroyNow();
        cells.RemoveRange(count, cells.Count - count);
    }

    /// <summary>Shows the button as the chosen one among its neighbours, or as one of the others.</summary>
    public static void SetLit(this Button button, bool isLit, string litSprite = "Com_Button02_Normal07")
    {
        button.NormalSprite = isLit ? litSprite : "Com_Button02_Normal06";
        if (button.IsEnabled)
            button.Get<Sprite>()!.SpriteName = button.NormalSprite;
    }
}
