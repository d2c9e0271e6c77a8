namespace Veylorn;

/// <summary>
/// A list of texts that always comes to rest with one of them in the middle. A tap brings an entry there, a second one
/// picks it. The caller hears of the pick and closes the drum.
/// </summary>
public sealed partial class DrumRoll : Component
{
    public delegate void lamda_callback_func(DrumRoll drum, DrumRollItem item);

    const string DefaultItem = "2D/Prefab/Common/DrumRollItem";
    /// <summary>UI units a frame below which the list counts as coming to rest.</summary>
    const float RestSpeed = 3;

    [Ui] ScrollView targetPanel;
    [Ui] Grid listGrid;
    [Ui] Tween tween;

    // Rows are counted from the one that rests in the middle when the list is not scrolled.
    public int _gridYMin = -3;

    readonly List<DrumRollItem> _drumRollItemList = [];
    int _gridYMax = -3, _snapIndex, _preSelectIndex = -1;
    float _cellSizeY = 60, _offsetY = 30, _lastScrollPosY;
    bool _snapFlag, _destroyFlag, _enableFlag;
    SceneObject? _parentObject;
    string _funcName = "";
    Action<DrumRollItem?>? _selectCallback;
    Action<bool>? _callback;

    /// <summary>Hears each time another entry has come to the middle.</summary>
    public lamda_callback_func? changeIndexCallback { get; set; }

    /// <param name="funcName">What the parent is sent with the picked entry; of a cancel it hears nothing.</param>
    public void Initialize(IReadOnlyList<string> itemList, int defaultIndex, SceneObject parentObject, string funcName, string itemPrefab = DefaultItem)
    {
        Fill(itemList, defaultIndex, itemPrefab);
        (_parentObject, _funcName, _selectCallback) = (parentObject, funcName, null);
    }

    /// <param name="selectCallback">Gets the picked entry, or null.</param>
    public void Initialize(IReadOnlyList<string> itemList, int defaultIndex, Action<DrumRollItem?> selectCallback, string itemPrefab = DefaultItem)
    {
        Fill(itemList, defaultIndex, itemPrefab);
        (_parentObject, _funcName, _selectCallback) = (null, "", selectCallback);
    }

    void Fill(IReadOnlyList<string> texts, int defaultIndex, string itemPrefab)
    {
        for (var i = 0; i < texts.Count; i++)
            if (Resources.Instantiate<DrumRollItem>(itemPrefab, listGrid.Object) is { } item)
            {
                item.Initialize(i, texts[i], Object);
                _drumRollItemList.Add(item);
            }
        _gridYMax = texts.Count + _gridYMin - 1;
        listGrid.Reposition();
        _cellSizeY = listGrid.CellHeight;
        _offsetY = _cellSizeY / 2;
        SteerTo(defaultIndex);
        _enableFlag = true;
        _lastScrollPosY = 0;
    }

    public void BringIn(int defaultIndex)
    {
        SteerTo(defaultIndex);
        BringIn();
    }

    public void BringIn()
    {
        Object.Active = true;
        tween.PlayForward();
        _enableFlag = true;
        _lastScrollPosY = ScrollPosition;
    }

    public bool IsShow() => Object.Active;

    /// <param name="destroy">Else the entries stay for the next time.</param>
    /// <param name="callback">Gets <paramref name="destroy"/> when it has closed.</param>
    public void Dismiss(bool destroy, Action<bool>? callback = null)
    {
        tween.PlayReverse();
        (_destroyFlag, _enableFlag, _callback) = (destroy, false, callback);
    }

    void TweenReceiver()
    {
        if (tween.Direction != TweenDirection.Reverse)
            return;
        if (_destroyFlag)
            Object.Destroy();
        else
            Object.Active = false;
        _callback?.Invoke(_destroyFlag);
    }

    public void OnClickSelect(SceneObject entry)
    {
        if (!_enableFlag || entry.Get<DrumRollItem>() is not { } item)
            return;
        if (item.GetIndex() + _gridYMin == CurrentRow)
            CallSelect(item);
        else
            SteerTo(item.GetIndex());
    }

    public void OnTapOutside()
    {
        // A drum on its way out has been answered.
        if (_enableFlag)
            CallSelect(null);
    }

    /// <summary>Reports a pick, or a cancel by null.</summary>
    public void CallSelect(DrumRollItem? item)
    {
        if (_selectCallback is not null)
            _selectCallback(item);
        else if (_funcName.Length > 0 && item)
            _parentObject?.Send(_funcName, item);
    }

    public void SetItemText(int index, string txt)
    {
        if (index >= 0 && index < _drumRollItemList.Count)
            _drumRollItemList[index].SetText(txt);
    }

    /// <summary>Does what a tap on that entry does.</summary>
    public void SetInitPosition(int index) => OnClickSelect(_drumRollItemList[index].Object);

    public void ClearDrumList()
    {
        foreach (var item in _drumRollItemList)
            item.Object.Destroy();
        _drumRollItemList.Clear();
    }
}
