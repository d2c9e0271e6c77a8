/*
 * Fills the slot strip with opened drops or, for a quest without a drop list, with its steps, and
 * holds back what is new so that it can be revealed. InitSlots compares the quest with Before and
 * marks the new slots; SetStepEffect then prepares an effect for each of them, and PlayStepEffect
 * starts the wait. From there UpdateSlots, run every frame, plays the effects, reveals the
 * pictures and tells the owner when a cleared quest is done. The same method swaps in card and
 * bundle pictures as they arrive.
 */
namespace Veylorn;

// The strip that shows a quest's steps or its drops, and reveals what the last play has brought.
public sealed partial class QuestListItem
{
    /// <summary>Where a slot's picture comes from.</summary>
    public enum AtlasType { Map, Item, Card, BundleItem, Max }

    /// <summary>
    /// Runs from Waiting through Playing to Max, which means idle.
    /// </summary>
    public enum ClearEffectState { Waiting, Playing, Max }

    const string StepFill = "Tow_allow01", StepEmpty = "Tow_allow04", UnknownBox = "Com_Icon_None01";
    const float DisabledAlpha = 0.784f, SlotSize = 32;

    sealed class Slot
    {
        public Sprite _icon;
        public Picture _texture;
        /// <summary>
        /// Max while there is no picture to load, as for a drop that is still closed; RequestIcons
        /// therefore passes it over.
        /// </summary>
        public AtlasType Source = AtlasType.Max;
        public string IconName = "";
        /// <summary>
        /// IsNew marks a slot drawn in its old look until Reveal; AwaitsPicture one that shows the
        /// dummy until FindPicture succeeds.
        /// </summary>
        public bool IsNew, AwaitsPicture;
    }

    [Ui] Slot[] _slots;
    [Ui] SceneObject _nullClearEffect;

    /// <summary>
    /// Effects that are prepared but not yet started; UpdateSlots empties the list when it plays
    /// them.
    /// </summary>
    readonly List<QuestClearEffect> _objClearEffectList = [];
    ClearEffectState _effectState = ClearEffectState.Max;
    /// <summary>
    /// Seconds left in the present effect state.
    /// </summary>
    float _counter;

    /// <summary>The quest as it was before the battle from which the player is just coming back.</summary>
    QuestDigest? Before => PanelTown._setQuestEffect && DataManager.quest.lastPlayedQuest is { } played && played.quest_id == _questDigest.quest_id ? played : null;

    /// <summary>
    /// Already true during the delay before the effects start.
    /// </summary>
    public bool IsEffectPlaying() => _effectState != ClearEffectState.Max;

    /// <returns>Whether there is anything to reveal.</returns>
    public bool SetStepEffect()
    {
        // Effects left over from an earlier call are destroyed, so calling it twice doesn't double
        // them. It relies on the IsNew marks, so InitSlots has to come first.
        _effectState = ClearEffectState.Max;
        _objClearEffectList.ForEach(effect => effect.Object.Destroy());
        _objClearEffectList.Clear();
        foreach (var slot in _slots.Where(slot => slot.IsNew))
        {
            var effect = Resources.Instantiate<QuestClearEffect>(QuestClearEffect.TemplatePath, _nullClearEffect)!;
            effect.Initialize(process: _questDigest.GetQuestListType() != QuestDigest.ListType.Treasure);
            (effect.Object.LocalPosition, effect.Object.Active) = (slot._icon.Object.LocalPosition, false);
            _objClearEffectList.Add(effect);
        }
        return _objClearEffectList.Count > 0;
    }

    /// <summary>
    /// Takes up what SetStepEffect has prepared; with nothing prepared the state stays idle.
    /// </summary>
    public bool PlayStepEffect(float delay)
    {
        if (_objClearEffectList.Count == 0)
            return false;
        (_counter, _effectState) = (delay, ClearEffectState.Waiting);
        return true;
    }

    /// <returns>Whether the quest's reward is still to be won, as far as the player has seen.</returns>
    bool InitSlots()
    {
        // Rows are refilled for other quests, and a slot beyond the new quest's drops or steps
        // would otherwise keep its old picture.
        foreach (var slot in _slots)
        {
            slot.Source = AtlasType.Max;
            slot.IconName = "";
            slot.IsNew = false;
            slot.AwaitsPicture = false;
            slot._icon.Enabled = false;
            slot._texture.Enabled = false;
        }
        if (_questDigest.eneset_treasure is not { } drops)
        {
            InitSteps();
            return true;
        }
        var before = Before;
        // Cleared means that this very play completed the quest. Without a Before the comparison
        // is false, so a quest finished earlier doesn't count.
        _cleared = drops.Length > 0 && before?.IsComplete(0) == false && _questDigest.IsComplete(0);
        // Zip stops at the shorter side, so surplus drops are not shown and surplus slots stay
        // hidden.
        foreach (var (i, (slot, drop)) in _slots.Zip(drops).Index())
        {
            slot.IsNew = !drop.isClosed && before?.eneset_treasure?.ElementAtOrDefault(i)?.isClosed == true;
            if (!drop.isClosed)
                (slot.Source, slot.IconName) = PictureOf(drop);
            // A newly opened drop keeps the closed box for now; its picture is already noted, so
            // that it can be requested ahead of the reveal.
            if (drop.isClosed || slot.IsNew)
                ShowSprite(slot, UnknownBox);
            else
                Reveal(slot);
        }
        // A quest cleared just now still counts as unwon, which keeps its reward from showing as
        // an opened box before the effect has run.
        return drops.Length == 0 || _cleared || !_questDigest.IsComplete(0);
    }

    void InitSteps()
    {
        var count = _questDigest.chapter_cnt;
        _cleared = _questDigest.quest_id == DataManager.quest.lastClearedQuestID;
        // With 3 steps, 1 done before and 2 now, shown is 1 and reached 2: slot 0 is filled, slot
        // 1 is new and slot 2 empty. A cleared quest gets count and count - 1 instead, so its last
        // step is the new one.
        var (reached, shown) = _cleared ? (count, count - 1) : (_questDigest.stepCurrent, (Before ?? _questDigest).stepCurrent);
        foreach (var (i, slot) in _slots.Take(count).Index())
        {
            (slot.Source, slot.IconName) = (AtlasType.Map, StepFill);
            // A quest with more steps than the strip has slots still ends with an effect.
            slot.IsNew = shown < reached && i == Math.Min(reached, _slots.Length) - 1;
            ShowSprite(slot, i < shown ? StepFill : StepEmpty, i < shown ? 1 : DisabledAlpha);
        }
    }

    static (AtlasType, string) PictureOf(ItemDetail drop) =>
        drop.isCardType() ? (AtlasType.Card, MapTextureManager.GetIconTexNameImpl(drop.id, 0))
        : drop.IsMopUpPoint() ? (AtlasType.BundleItem, DataManager.gameinfo.cover?.point_list?.GetIcon(drop.id, CoverPoint.IconSize.Size_S) ?? "")
        : drop.IsRandomBox() ? (AtlasType.BundleItem, daItem.RandomBoxIconName)
        : drop.IsAssetBundleIconItem() ? (AtlasType.BundleItem, daItem.GetIconName(drop.id, daItem.IconSize.Size_S))
        : (AtlasType.Item, ItemTreasureBox.GetIconNameByItemDetail(drop).iconName);

    /// <summary>
    /// Map and Item are sprites and can be drawn at once. Card and bundle pictures may still be
    /// loading, so the dummy stands in until UpdateSlots finds them.
    /// </summary>
    void Reveal(Slot slot)
    {
        slot.IsNew = false;
        if (slot.Source is AtlasType.Map or AtlasType.Item)
            ShowSprite(slot, slot.IconName);
        else
            (slot._icon.Enabled, slot._texture.Enabled, slot._texture.Texture, slot.AwaitsPicture) = (false, true, _mapTexManager.GetDummyIconTex(), true);
    }

    static void ShowSprite(Slot slot, string name, float alpha = 1)
    {
        var icon = slot._icon;
        (icon.Enabled, icon.SpriteName, icon.Alpha) = (true, name, alpha);
        // The sprite's own size has to be restored first, since the scale is taken from it. The
        // longer side becomes 32: 64×48 turns into 32×24. The 1 guards against dividing by zero.
        icon.SetPixelSize();
        var size = icon.Size * SlotSize / Math.Max(Math.Max(icon.Width, icon.Height), 1);
        icon.SetSize((int)size.X, (int)size.Y);
    }

    void UpdateSlots()
    {
        foreach (var slot in _slots)
            if (slot.AwaitsPicture && FindPicture(slot) is { } picture)
                (slot._texture.Texture, slot.AwaitsPicture) = (picture, false);
        if (_effectState == ClearEffectState.Max)
            return;
        _counter -= Time.Delta;
        if (_counter > 0)
            return;
        if (_effectState == ClearEffectState.Waiting)
        {
            _objClearEffectList.ForEach(effect => effect.PlayOnce());
            // Emptied so that a later SetStepEffect doesn't destroy effects that are already
            // running.
            _objClearEffectList.Clear();
            Array.ForEach(Array.FindAll(_slots, static slot => slot.IsNew), Reveal);
            (_counter, _effectState) = (_cleared ? 0.5f : 0.3f, ClearEffectState.Playing);
            return;
        }
        // Set to idle before the messages go out, so an owner that asks IsEffectPlaying in
        // response hears false.
        _effectState = ClearEffectState.Max;
        if (_cleared)
            _parent?.Send("SetClearEffect");
        if (_playMissionClearEffect)
            PlayMissionClearEffect();
    }

    /// <summary>
    /// Point icons also carry the source BundleItem but come from a cache of their own, so both are
    /// tried.
    /// </summary>
    Texture? FindPicture(Slot slot) => slot.Source == AtlasType.Card ? _mapTexManager.GetIconTexture(slot.IconName)
        : _mapTexManager.GetBundleItemIconTexture(slot.IconName) ?? _mapTexManager.GetEventPointIconTexture(slot.IconName);
}
