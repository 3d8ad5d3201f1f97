public interface IEndOfWorldManager;
