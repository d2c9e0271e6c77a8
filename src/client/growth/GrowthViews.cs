namespace Veylorn;

/// <summary>What the screens of inks, runes and alchemy show in the same way.</summary>
static class GrowthViews
{
    /// <summary>The cache of the scene that this lies in.</summary>
    public static CardResourceManager Cache(this Component part) => part.Object.GetAbove<CardResourceManager>()!;

    /// <summary>At the size that the template gives the icon.</summary>
    public static void Show(this CommonItemIcon icon, TreasureKind kind, int id) =>
        icon.Initialize(kind, id, icon.Cache(), icon.Cache().GetDummyIconTex(), CommonItemIcon.Size.Size_M, forceAssignIconName: false, small: false, originalResize: false);

    /// <summary>Shows the button as the chosen one among its neighbours, or as one of the others.</summary>
    public static void SetLit(this Button button, bool isLit, string litSprite = "Com_Button02_Normal07")
    {
        button.NormalSprite = isLit ? litSprite : "Com_Button02_Normal06";
        if (button.IsEnabled)
            button.Get<Sprite>()!.SpriteName = button.NormalSprite;
    }
}
