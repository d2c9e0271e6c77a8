namespace Veylorn;

/// <summary>What the tower's widgets share: their templates, rewards, rows of cells and the hard tower's colours.</summary>
static class TowerViews
{
    public const string Folder = "2D/Prefab/Tower/";

    // Templates are written in the normal tower's look. Whatever wears one of these is changed over.
    static readonly Dictionary<string, string> HardSprites = new()
    {
        ["Tower_Plate_01"] = "Tower_Plate_02", ["Tower_Bar_01"] = "Tower_Bar_02", ["Tower_Ring_01"] = "Tower_Ring_02",
        ["Tower_gui_Main_headline_01"] = "Tower_gui_Main_headline_02", ["Tower_gui_OC_textbase_01"] = "Tower_gui_OC_textbase_03",
        ["Tower_gui_Deco_01"] = "Tower_gui_Deco_02",
    };

    static readonly Color Accent = Color.Parse("BBE4FF"), HardAccent = Color.Parse("FFC9A8");

    public static T Create<T>(string template, SceneObject parent) where T : Component => Resources.Instantiate<T>(Folder + template, parent)!;

    /// <summary>A screen keeps its type for life, so there is no way back.</summary>
    public static void SetTypeColors(this Component view, daTower.TowerType type)
    {
        if (type != daTower.TowerType.Hard)
            return;
        foreach (var widget in view.Object.GetAllBelow<Widget>())
        {
            if (widget is Sprite sprite && HardSprites.TryGetValue(sprite.SpriteName, out var hard))
                sprite.SpriteName = hard;
            if (widget.Color == Accent)
                widget.Color = HardAccent;
        }
    }

    public static void Show(this CommonItemIconExtend icon, TowerReward? reward, CardResourceManager cards)
    {
        icon.Object.Active = reward is not null;
        if (reward is not null)
            icon.Initialize(reward.type, reward.id, reward.val, cleared: false, cards, cards.GetDummyIconTex());
    }

    public static string Italic(object text) => $"[i]{text}[/i]";

    /// <summary>Shows a number from 1 up in a centred row of digits that begins with the highest.</summary>
    public static void ShowNumber(this Grid digits, int number)
    {
        var (text, slots) = ($"{number}", digits.Object.Children);
        for (var i = 0; i < slots.Count; i++)
        {
            slots[i].Active = number > 0 && i < text.Length;
            if (slots[i].Active)
                slots[i].Get<Sprite>()!.SpriteName = $"Tower_gui_num_{text[i] - '0':D2}";
        }
        digits.Reposition();
    }
}
