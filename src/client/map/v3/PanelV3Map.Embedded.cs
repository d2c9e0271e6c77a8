/*
 * Lets another scene use this map for its helper selection and overlay. The scene calls
 * SetV3MapDummy with its objects and its step, and StartEmbedded then does what that step needs at
 * the start. From then on SetSequence asks ReturnsToOwner first, which hands steps that the scene
 * shows itself back to _owner as a message. _dummyInitialized marks this mode for the other
 * methods of the class.
 */
using static Veylorn.PanelNotify;
using static Veylorn.SeqEventArea;

namespace Veylorn;

// In an event's scene the map has no screens of its own. The scene hears "BackFromHelperSelect", and the total war's also "CreatePanel".
public sealed partial class PanelV3Map
{
    /// <summary>
    /// RewindToSpecialDrama looks up the event type here; a type without an entry is not rewound.
    /// </summary>
    static readonly Dictionary<EventAreaType, NotifyMode> SpecialDramas = new()
    {
        [EventAreaType.Event] = NotifyMode.SpDrama_Event, [EventAreaType.Challenge] = NotifyMode.SpDrama_Challenge, [EventAreaType.Collabo] = NotifyMode.SpDrama_Collabo,
        [EventAreaType.Legend1] = NotifyMode.SpDrama_Legend1, [EventAreaType.Legend2] = NotifyMode.SpDrama_Legend2, [EventAreaType.Past] = NotifyMode.SpDrama_Past,
        [EventAreaType.GrandSaga] = NotifyMode.SpDrama_GrandSaga, [EventAreaType.MiraEpisode] = NotifyMode.SpDrama_MiraEpisode,
        [EventAreaType.Anniversary] = NotifyMode.SpDrama_Anniversary,
    };

    PanelRaid? _panelRaid;
    PanelEventArea? _panelEventArea;
    PanelUniverseQuestArea? _panelUniverseQuestArea;
    SceneObject? _owner;
    /// <summary>
    /// Kept from SetV3MapDummy because StartEmbedded acts on it later.
    /// </summary>
    SequenceType _startType;
    bool _dummyInitialized, _ignoreBackKey;

    /// <summary>It goes with the next change of step; its scene makes another.</summary>
    public void SetRaidArea(PanelRaid? panel) => _panelRaid = panel;
    /// <summary>
    /// DestroyStepPanels leaves this panel and the universe quest's alone, unlike the raid's, so
    /// they outlast a change of step.
    /// </summary>
    public void SetEventArea(PanelEventArea? panel) => _panelEventArea = panel;
    public void SetUniverseQuestArea(PanelUniverseQuestArea? panel) => _panelUniverseQuestArea = panel;

    /// <summary>Due before the map starts, so the map lies below the scene's own class.</summary>
    public void SetV3MapDummy(SceneObject owner, PanelMapCommon? panelMapCommon, SceneObject nullPanelNotify, PanelQuestResult? panelQuestResult, SequenceType type,
        SceneObject nullHelperSelect, SceneObject? nullQuestResult, SceneObject nullCommonDialog, SceneObject nullDrama, bool ignoreBackKey)
    {
        // None and Max themselves are accepted; a value outside them throws before any field is
        // changed.
        if (type is < SequenceType.None or > SequenceType.Max)
            throw new ArgumentOutOfRangeException(nameof(type));
        (_owner, _panelMapCommon, _nullPanelNotify, _panelQuestResult) = (owner, panelMapCommon, nullPanelNotify, panelQuestResult);
        _startType = type;
        _nullHelperSelect = nullHelperSelect;
        _nullPanelQuestResult = nullQuestResult;
        _nullCommonDialog = nullCommonDialog;
        _rootDrama = nullDrama;
        _ignoreBackKey = ignoreBackKey;
        // The range relies on the order of SequenceType's members. ShowOverlay works through
        // _panelMapCommon, so that field has to be set by now.
        if (type is >= SequenceType.Raid and < SequenceType.Max and not SequenceType.Tower)
            ShowOverlay(type);
        // Has to follow ShowOverlay, whose own label for the vortex is "上一頁".
        if (type == SequenceType.Uzu)
            SetBackText("返回");
        _dummyInitialized = true;
    }

    void StartEmbedded()
    {
        // A step that is not named here needs nothing at the start. The total war reopens the
        // helper selection if a helper had been selected, and otherwise its step makes SetSequence
        // send "CreatePanel" to the scene.
        if (_startType == SequenceType.UniverseQuest)
            panelNotify?.notifyMode = NotifyMode.None;
        else if (_startType == SequenceType.EventArea)
            RewindToSpecialDrama();
        else if (_startType == SequenceType.TotalWar)
            ChangeSequence(PanelHelperSelect._isHelperSelected ? SequenceType.HelperSelect : SequenceType.TotalWar, Client.lastQuestID);
    }

    /// <summary>A queue that is past the event area's drama looks for it again.</summary>
    void RewindToSpecialDrama()
    {
        // The comparison relies on the order of NotifyMode. A queue that has not yet reached the
        // drama is left where it is, and a missing panel compares as false.
        if (Client.goEventArea >= 1 && SpecialDramas.TryGetValue(_eventAreaType, out var check) && panelNotify?.notifyMode > check)
            panelNotify.notifyMode = check;
    }

    /// <summary>
    /// True means that the scene has taken over and SetSequence must build nothing. Town and vortex
    /// go back from any step, while raid, new raid, event area and universe quest do so just after
    /// the helper selection. The overlay is set here because SetSequence returns before its own
    /// ShowOverlay.
    /// </summary>
    bool ReturnsToOwner(SequenceType type)
    {
        if (type is SequenceType.Town or SequenceType.Uzu)
        {
            SetObjectActive(PanelMapCommon.ObjectType.GameInfo, true);
            if (type == SequenceType.Town)
                SetObjectActive(PanelMapCommon.ObjectType.ButtonBack, true);
        }
        else if (_lastType == SequenceType.HelperSelect && type is SequenceType.Raid or SequenceType.NewRaid or SequenceType.EventArea or SequenceType.UniverseQuest)
            ShowOverlay(type);
        else
            return false;
        _owner?.Send("BackFromHelperSelect", required: true);
        return true;
    }
}
