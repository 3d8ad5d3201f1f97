public interface IGameDescriptor;
