namespace Veylorn;

/// <summary>What the newer maps' shows after a battle share: they go from wait to wait, and block the map until they are over.</summary>
/// <typeparam name="TState">The places at which it waits; the first is the one before and after the show.</typeparam>
public abstract class QuestResultFlow<TState> : Component where TState : struct, Enum
{
    protected const float ListPause = 0.5f, MissionSeconds = 2;

    const int ItemEffectDepth = 1100;

    [Ui] protected SceneObject _nullTreasureBox, _nullGetItem, _nullTouchBlock;

    ItemTreasureBox? _treasureBox;
    PanelGetItem? _panelGetItem;
    float _sequenceCounter;

    public TState currentType { get; private set; }

    protected static ClientData Client => DataManager.clientData;

    /// <summary>A cover that is still opening would swallow a change of screen.</summary>
    protected static bool IsUncovered => SequenceManager.IsTransitionStateNone();

    protected abstract bool IsMapReady { get; }

    protected bool IsBoxOpen => IsUncovered && _treasureBox!.IsAnimationEnd();
    protected bool IsItemTaken => !_panelGetItem;

    /// <summary>Goes on if what the present state waits for has come. A state without a way on waits for an answer, or for the scene's end.</summary>
    /// <returns>Where it waits now.</returns>
    protected abstract TState Step();

    protected virtual void ChangeSequence(TState type) => (currentType, _sequenceCounter, _nullTouchBlock.Active) = (type, 0, !Is(type, default));

    /// <param name="seconds">They pass only while the map has something to show.</param>
    protected bool HasWaited(float seconds) => _sequenceCounter >= seconds;

    protected override void OnFrame()
    {
        if (Is(currentType, default))
            return;
        _sequenceCounter += IsMapReady ? Time.Delta : 0;
        if (_panelGetItem?.IsEffectEnd() == true)
        {
            _panelGetItem.DestroyEffect();
            _panelGetItem = null;
            Sfx.Play("SE_TOUCH");
        }
        if (Step() is var next && !Is(next, currentType))
            ChangeSequence(next);
    }

    protected void ShowTreasureBox(ItemDetail item)
    {
        var box = Resources.Instantiate<ItemTreasureBox>("2D/Prefab/Common/Panel_TreasureBox", _nullTreasureBox)!;
        box.Initialize(item, setBG: true, isUzu: false, rank: 0, isArcanaNameIndention: false);
        box.StartAnimation(0);
        // Only while it stands: a map that always listened would count each click on its veils as heard.
        Gestures.Listen(box, tap: (_, _) => box.SkipAnimation());
        _treasureBox = box;
    }

    /// <summary>It takes the place of the box, if there was one.</summary>
    protected void ShowItemGet(ItemDetail item, string message, CardResourceManager pictures, PanelGetItem.Type kind = PanelGetItem.Type.Get1)
    {
        _treasureBox?.Object.Destroy();
        (_treasureBox, _panelGetItem) = (null, PanelGetItem.Create(_nullGetItem, kind, isMultiple: false));
        _panelGetItem?.Get<Panel>()?.Depth = ItemEffectDepth;
        _panelGetItem?.InitEffect(item, message, pictures, pictures.GetDummyIconTex());
        _panelGetItem?.SetEffect();
    }

    protected static bool IsNewCard(ItemDetail item)
    {
        RewardManager.LoadAlreadyCardList();
        return item.isCardType() && RewardManager.IsNewByAlreadyCardList(item);
    }

    /// <summary>Leaves for the scene that presents a card.</summary>
    protected static void Announce(ItemDetail card)
    {
        RewardManager._isInvalid = false;
        RewardManager.ClearNewCardList();
        RewardManager.CreateNewCardList();
        RewardManager.AddCardList(card);
        SequenceManager.ChangeSequence("Reward", TransitionType.Fade);
    }

    protected static void ForgetListEffects()
    {
        Client.questUpdateMain = Client.questUpdateWave = Client.questUpdateClear = false;
        Client.questUpdateTreasure.Clear();
    }

    static bool Is(TState a, TState b) => EqualityComparer<TState>.Default.Equals(a, b);
}
