namespace Veylorn;

/// <summary>Tells a newcomer what a teacher is good for.</summary>
public sealed class PanelStudentOpenInfo() : MentoringGuide("Teacher_Pic01", "Teacher_Pic02", "Teacher_Pic03");
