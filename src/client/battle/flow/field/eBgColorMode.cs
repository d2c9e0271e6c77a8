namespace Veylorn;

/// <summary>Why field and units have the tint that they have.</summary>
public enum eBgColorMode { Normal, EndWarning, SkillDisp, SkillExec }
