namespace Veylorn;

/// <summary>What the newer maps' shows after a battle share: a routine that says where it waits, and blocks the map until it is over.</summary>
/// <typeparam name="TState">The places at which it waits; the first is the one before and after the show.</typeparam>
public abstract class QuestResultFlow<TState> : Component where TState : struct, Enum
{
    protected const float ListPause = 0.5f, MissionSeconds = 2;

    [Ui] protected SceneObject _nullTreasureBox, _nullGetItem, _nullTouchBlock;

    float _sequenceCounter;

    public TState currentType { get; private set; }

    protected static ClientData Client => DataManager.clientData;

    /// <summary>A cover that is still opening would swallow a change of screen.</summary>
    protected static Wait Uncovered => Wait.For(IsUncovered);

    protected abstract bool IsMapReady { get; }

    protected static bool IsUncovered() => SequenceManager.IsTransitionStateNone();

    protected virtual void ChangeSequence(TState type) =>
        (currentType, _sequenceCounter, _nullTouchBlock.Active) = (type, 0, !EqualityComparer<TState>.Default.Equals(type, default));

    protected IEnumerator Until(TState state, Func<bool> isOver) => Pause(state, 0, isOver);

    /// <param name="seconds">They pass only while the map has something to show.</param>
    protected IEnumerator Pause(TState state, float seconds, Func<bool>? isOver = null)
    {
        ChangeSequence(state);
        do
        {
            yield return null;
            _sequenceCounter += IsMapReady ? Time.Delta : 0;
        }
        while (_sequenceCounter < seconds || isOver?.Invoke() == false);
    }

    /// <summary>The flow stands still, with the map blocked, until its scene is gone.</summary>
    protected IEnumerator Leave(TState state, string scene, TransitionType type = TransitionType.Fade)
    {
        SequenceManager.ChangeSequence(scene, type);
        return Until(state, static () => false);
    }

    protected ItemTreasureBox ShowTreasureBox(ItemDetail item)
    {
        var box = Resources.Instantiate<ItemTreasureBox>("2D/Prefab/Common/Panel_TreasureBox", _nullTreasureBox)!;
        box.Initialize(item, setBG: true, isUzu: false, rank: 0, isArcanaNameIndention: false);
        box.StartAnimation(0);
        return box;
    }

    protected static bool IsNewCard(ItemDetail item)
    {
        RewardManager.LoadAlreadyCardList();
        return item.isCardType() && RewardManager.IsNewByAlreadyCardList(item);
    }

    /// <summary>Hands a card to the scene that presents it.</summary>
    protected static void Announce(ItemDetail card)
    {
        RewardManager._isInvalid = false;
        RewardManager.ClearNewCardList();
        RewardManager.CreateNewCardList();
        RewardManager.AddCardList(card);
    }

    protected static void ForgetListEffects()
    {
        Client.questUpdateMain = Client.questUpdateWave = Client.questUpdateClear = false;
        Client.questUpdateTreasure.Clear();
    }
}
