namespace Veylorn;

/// <summary>A unit's bodies; of those that are enabled the first is shown.</summary>
public enum eCharaDispBodyType { Bone, ChangeForm, Mutate, Default, Num }
