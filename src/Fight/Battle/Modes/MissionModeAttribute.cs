namespace GreyBastion.Fight;

/// <summary>Marks the static method that makes the mission for a room of this type, or null for a room that isn't meant.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class MissionModeAttribute(QuestType type) : RegistrationAttribute
{
    public QuestType Type => type;
}
