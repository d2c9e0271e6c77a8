namespace Veylorn;

/// <summary>One window of the detail column: a frame that grows with its content, or several of them behind tabs.</summary>
public abstract class CharaDetailBase : Component
{
    public const int Margin = 18;
    protected const string ActiveLeftTab = "Prt_Tab_01", ActiveNormalTab = "Prt_Tab_06";
    const string NonActiveLeftTab = "Prt_Tab_05", NonActiveNormalTab = "Prt_Tab_10";

    public static readonly Color Grey = new(0.5f, 0.5f, 0.5f);
    static readonly Color _nonActiveTabLabelColor = new(0.49f, 0.58f, 0.7f);

    /// <summary>Each has its label as its first child.</summary>
    [Ui(Optional = true)] protected Sprite[] _tabSprite = [];
    /// <summary>One for each tab; the content lies below it.</summary>
    [Ui] protected Sprite[] _baseSprite;

    protected PanelCharaDetail _panelParent;
    protected int _curSelTabIdx = -1;
    bool _isValid;

    protected CardInfo Card => _panelParent.Card;
    protected CharaInfoObjPlaces Places => _panelParent.Places;
    protected CharaInfo.SideMenuType MenuType => _panelParent.GetMenuType();
    protected virtual Color ActiveTabLabelColor => Color.White;

    /// <summary>It has something to show for the card.</summary>
    public bool IsValidDetail() => _isValid;

    public void CreateDetail(PanelCharaDetail panel)
    {
        (_panelParent, _curSelTabIdx, Object.Active) = (panel, -1, true);
        _isValid = Card.cacheCharaParameter is { } chara && Fill(chara);
    }

    public virtual void ResetSubWindows() { }

    /// <returns>False when there is nothing to show.</returns>
    protected abstract bool Fill(charaParameter chara);

    protected virtual string TabSpriteOf(int index, bool isSelected) => (index == 0, isSelected) switch
    {
        (true, true) => ActiveLeftTab,
        (true, false) => NonActiveLeftTab,
        (false, true) => ActiveNormalTab,
        (false, false) => NonActiveNormalTab,
    };

    protected static void PlaySE(string cue = "SE_TOUCH") => Sfx.Play(cue);

    protected void HideTab(int index, bool hide) => _tabSprite[index].Object.Active = !hide;

    protected void SelectTab(int index)
    {
        _curSelTabIdx = index;
        var hasChoice = _tabSprite.Count(tab => tab.Object.Active) > 1;
        foreach (var (i, tab) in _tabSprite.Index())
        {
            (tab.SpriteName, _baseSprite[i].Object.Active, tab.Get<Collider>()!.Enabled) = (TabSpriteOf(i, i == index), i == index, hasChoice);
            tab.Object.Children[0].Get<Widget>()!.Color = i == index ? ActiveTabLabelColor : _nonActiveTabLabelColor;
        }
    }

    /// <summary>Lets the frame end a margin below its lowest content.</summary>
    protected void AdjustWindowSize(int index = 0, int minHeight = 130)
    {
        var frame = _baseSprite[index];
        var content = frame.Object.Children.Where(child => child.Active).Select(child => Bounds.Of(child, frame.Object)).Where(box => !box.IsEmpty);
        frame.Height = Math.Max(minHeight, (int)content.Select(box => -box.Min.Y).DefaultIfEmpty().Max() + Margin);
    }

    /// <summary>Shows one cell for each entry, and keeps those that are left over for the next card.</summary>
    protected static void ShowCells<TCell, TEntry>(Grid grid, string template, IReadOnlyList<TEntry> entries, Action<TCell, TEntry> fill) where TCell : Component
    {
        while (grid.Object.Children.Count < entries.Count)
            Templates.Create(template, grid.Object)!.Name += $"_{grid.Object.Children.Count - 1:D2}";
        foreach (var (i, cell) in grid.Object.Children.Index())
        {
            cell.Active = i < entries.Count;
            if (cell.Active)
                fill(cell.Get<TCell>()!, entries[i]);
        }
        grid.Reposition();
    }

    void OnSelectTab(SceneObject tab)
    {
        PlaySE();
        SelectTab(Array.IndexOf(_tabSprite, tab.Get<Sprite>()));
        _panelParent.RepositionItems(resetPosition: false);
    }
}
